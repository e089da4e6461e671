/*
 * Tests the sheet in which a passenger chooses the lines and types of places for the map. `draw`
 * creates the component with fake services and returns helpers that press, tick and search as a
 * user would, and that write the list of lines as a short text. Lines reach the caller through
 * `callbackFilter`, whereas types of places are read from the very objects that the test passed
 * in. Timers are real, so the helpers wait for the component after each step.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { GATEWAY } from '@core/api/client/gateway.token';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { putIntoSheet } from '@core/foundation/modals/sheet.fixture';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import type { Line } from '@core/schedules/timetable/line';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { FilterInteractiveMapComponent } from './filter-interactive-map.component';

const aLine = (code: string) => ({ id: code, code, name: `Ligne ${code}`, color: '194894', textColor: 'FFFFFF' }) as Line;
/**
 * The id holds source and category: "pedralo/bikes" gives "pedralo" and "bikes", and the category
 * also serves as the text on the card.
 */
const aType = (id: string, type: PoiCategoryConfig['type'], active = true, error: string | null = null) => {
  const [source, category] = id.split('/');
  return { id, source, category, type, active, error, text: category };
};

const draw = async (linesSelected: Line[], poisList: PoiCategoryConfig[] = []) => {
  // Plays the server with five lines on a single page. A search finds just the line with exactly
  // that code, and an empty one finds all five.
  const getAll = async ({ search }: { search: string | null }) => {
    const lines = ['A', 'B', 'C', 'D', 'E'].filter((code) => !search || code === search).map(aLine);
    return { data: { network: { navitia: { lines: { lines, pagination: { hasNextPage: false } } } } } };
  };
  // A call to the gateway stays pending for the whole test, so neither data nor an error comes
  // from it.
  TestBed.configureTestingModule({
    providers: [
      ...aPassenger().providers,
      provideIonicAngular(),
      provideTranslateService(),
      { provide: GATEWAY, useValue: () => new Promise(() => undefined) },
      { provide: LocalDbService, useValue: { get: async () => null, set: async () => undefined } },
      { provide: LinesFetchService, useValue: { getAll } },
      { provide: FavoritesService, useValue: { getFavorites: () => ({ value: signal([]) }) } },
    ],
  });
  const applied = vi.fn();
  const close = vi.fn();
  // The callback's lines are reduced to their ids, which keeps the expectations short.
  const inputs = { linesSelected, poisList, callbackFilter: (lines: Line[]) => applied(lines.map(({ id }) => id)) };
  const bindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value));
  const fixture = TestBed.createComponent(FilterInteractiveMapComponent, { bindings });
  putIntoSheet(fixture, close);
  const all = (selector: string) => [...(fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>(selector)];
  const tap = async (selector: string, text: string) => {
    all(selector)
      .find(({ textContent }) => textContent.includes(text))!
      .click();
    await new Promise((done) => setTimeout(done)); // `app-ds-button` ignores a second press within the same task
    await fixture.whenStable();
  };
  // Queried anew at each call, since a search replaces the rows.
  const rows = () => all('ion-checkbox') as HTMLIonCheckboxElement[];
  /** Writes a chosen line as "A+", and one that can't be chosen as "(C)". */
  const lines = () =>
    rows()
      .map(({ textContent, checked, disabled }) => {
        // The last letter of the row is taken as the code, so this works only with codes of one
        // letter.
        const code = textContent.trim().slice(-1);
        return disabled ? `(${code})` : code + (checked ? '+' : '');
      })
      .join(' ');
  // Sends the event without touching `checked`, so a "+" appears only if the component itself has
  // set it.
  const choose = async (code: string) => {
    rows()
      .find(({ textContent }) => textContent.trim().endsWith(code))!
      .dispatchEvent(new CustomEvent('ionChange'));
    await fixture.whenStable();
  };
  const search = async (text: string) => {
    fixture.componentInstance.searchForm.controls.Line.setValue(text);
    // Has to outlast any pause that the component makes between typing and searching.
    await new Promise((done) => setTimeout(done, 350));
    await fixture.whenStable();
  };
  // Lets the first lines arrive before a test reads them.
  await fixture.whenStable();
  return { all, tap, lines, choose, search, applied, close };
};

it('allows at most three lines, and keeps them during a search', async () => {
  // X is chosen but isn't among the lines of the server, so it has no row, yet it counts towards
  // the three.
  const { tap, lines, choose, search, applied, close } = await draw([aLine('X'), aLine('B')]);
  expect(lines()).toBe('A B+ C D E');
  await choose('D');
  // X, B and D make three, so the rows that aren't chosen are locked. Chosen ones stay open, or
  // nothing could be given up.
  expect(lines()).toBe('(A) B+ (C) D+ (E)');
  await choose('B');
  await search('E');
  // B was given up before, so E is the third line next to X and D, which the search has hidden.
  await choose('E');
  await search('');
  expect(lines()).toBe('(A) (B) (C) D+ E+');
  await tap('footer button', 'other.filter');
  // The filter button closes the sheet once and hands over all three lines, including X.
  expect([close.mock.calls.length, applied.mock.calls]).toEqual([1, [[['X', 'D', 'E']]]]);
});

it('switches types of places at once, and applies no lines if cancelled', async () => {
  const types = [
    aType('pedralo/bikes', 'mobility'),
    aType('citiz/cars', 'mobility', false),
    aType('open/lost', 'mobility', false, 'not found'),
    aType('open/museum', 'interest'),
  ];
  // Reads the objects passed to `draw`, so it shows a change only if the component switches them
  // in place.
  const active = () => types.filter((type) => type.active).map(({ category }) => category);
  const { all, tap, applied } = await draw([], types);
  await tap('[role=tab]', 'interactiveMap.stations');
  // The type with an error isn't offered, nor is the museum, which belongs to the other tab.
  expect(all('li .card').map(({ textContent }) => textContent.trim())).toEqual(['bikes', 'cars']);
  await tap('.intro button', 'interactiveMap.addAllFilter');
  // The type with an error stays off even when all are added.
  expect(active()).toEqual(['bikes', 'cars', 'museum']);
  await tap('.intro button', 'interactiveMap.removeAllFilter');
  await tap('li .card', 'cars');
  // Removing all has spared the museum, since it concerns only the open tab. Cars are back through
  // their own card.
  expect(active()).toEqual(['cars', 'museum']);
  await tap('footer button', 'other.cancel');
  // Cancelling holds back the lines only; the types were switched at each tap.
  expect(applied).not.toHaveBeenCalled();
});

it('has no tab for stations if there are none', async () => {
  // The single type is of interest, not of mobility, so the tab for stations has nothing to show.
  const { all } = await draw([], [aType('open/museum', 'interest')]);
  expect(all('[role=tab]').map(({ textContent }) => textContent.trim())).toEqual(['other.lines', 'interactiveMap.others']);
});
