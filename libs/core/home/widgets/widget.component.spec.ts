/*
 * Runs the widget service and the chooser together against an in-memory store, so that a click or
 * key press can be followed from the drawn lists to what the home page would read back. The
 * variables `stored` and `isTested` stand for the phone's database and the A/B flag. They are
 * reset before each test and read at call time, so a test may change `stored` between two calls.
 */
import { TestBed } from '@angular/core/testing';
import { ConfigService } from '@core/foundation/config/config.service';
import { ConfigCatService } from '@core/foundation/flags/config-cat.service';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import type { Network } from '@core/foundation/network/network';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { provideTranslateService } from '@ngx-translate/core';
import { type HomeWidget, homeWidget } from './home-widget';
import { WidgetComponent } from './widget.component';
import { WidgetService } from './widget.service';

const CONFIGURED = [
  homeWidget(1, 'tickets', 'MTICKET', 1, true),
  homeWidget(2, 'nearest', 'NEAREST', 2),
  homeWidget(3, 'favorites', 'FAVORITES', 3),
];
let stored: HomeWidget[] | null;
let isTested: boolean;
/**
 * Only the length of this list matters to the chooser, which hides the tickets' widget when it is
 * empty.
 */
const shops = [{ id: 'shop' }] as Network['shops'];

function setUp(network: Partial<Network> = { shops }): WidgetService {
  const localDb = {
    // Cloning both ways, as a real database does, keeps later changes to the service's objects
    // from reaching `stored` unsaved.
    get: async () => structuredClone(stored),
    set: async (_store: string, _key: string, widgets: HomeWidget[]) => (stored = structuredClone(widgets)),
  };
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      provideNetwork(aNetwork(network)),
      { provide: LocalDbService, useValue: localDb },
      { provide: ConfigCatService, useValue: { getKey: async () => isTested } },
    ],
  });
  TestBed.inject(ConfigService).set({ 'home.widgets.items': CONFIGURED });
  return TestBed.inject(WidgetService);
}

async function openChooser() {
  const fixture = TestBed.createComponent(WidgetComponent);
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  const textsIn = (list: string) => [...host.querySelectorAll(`${list} .title`)].map((title) => title.textContent?.trim());
  // Dispatches at once and returns the wait for the redraw. A selector without a match does
  // nothing, so only the expectations reveal it.
  const act = (selector: string, event: Event = new MouseEvent('click')) => {
    host.querySelector(selector)?.dispatchEvent(event);
    return fixture.whenStable();
  };
  return { selected: () => textsIn('app-selected'), others: () => textsIn('app-list'), act };
}

beforeEach(() => {
  stored = null;
  isTested = false;
});

it('shows the edition’s widgets, and adds new ones to a stored choice', async () => {
  const widgets = setUp();
  expect(await widgets.getWidgets()).toEqual({ tickets: 1, nearest: 2, favorites: 3 });
  stored = [
    { ...CONFIGURED[2], position: 0 },
    { ...CONFIGURED[1], isSelectedElement: false },
  ];
  // The stored list lacks tickets, which is added from the configuration at position 1, while
  // nearest stays out because it is stored as not selected.
  expect(await widgets.getWidgets()).toEqual({ favorites: 0, tickets: 1 });
  TestBed.inject(ConfigService).set({ 'home.widgets.items': CONFIGURED, 'home.widgets.enabled': false });
  expect(await widgets.getWidgets()).toEqual({ tickets: 1, nearest: 2, favorites: 3 });
});

it('removes, adds and moves widgets, and shows the test name of the tickets’ widget', async () => {
  isTested = true;
  const widgets = setUp();
  const { selected, others, act } = await openChooser();
  expect(selected()).toEqual(['widget.ticketsB', 'widget.nearest', 'widget.favorites']);
  // The tickets' widget is locked, so the first action button belongs to nearest.
  await act('app-selected .action');
  expect([selected(), others()]).toEqual([['widget.ticketsB', 'widget.favorites'], ['widget.nearest']]);
  expect(await widgets.getWidgets()).toEqual({ tickets: 1, favorites: 3 });
  await act('app-selected ion-reorder', new KeyboardEvent('keydown', { key: 'ArrowDown' }));
  // Moving renumbers the chosen widgets from 0, whereas the removal before left the gap between 1
  // and 3.
  expect(await widgets.getWidgets()).toEqual({ favorites: 0, tickets: 1 });
  await act('app-list .action');
  expect([selected().at(-1), others()]).toEqual(['widget.nearest', []]);
  expect(CONFIGURED.map(({ position, isSelectedElement }) => [position, isSelectedElement])).toEqual([
    [1, true],
    [2, true],
    [3, true],
  ]);
});

it('moves a widget correctly right after others were removed and moved', async () => {
  const widgets = setUp();
  const { selected, act } = await openChooser();
  const moveDown = () => act('app-selected ion-reorder', new KeyboardEvent('keydown', { key: 'ArrowDown' }));
  // All four events fire before anything is awaited. Without nearest, three moves of the first row
  // swap the two remaining widgets an odd number of times, so favorites ends up first.
  await Promise.all([act('app-selected .action'), moveDown(), moveDown(), moveDown()]);
  expect(selected()).toEqual(['widget.favorites', 'widget.tickets']);
  expect(await widgets.getWidgets()).toEqual({ favorites: 0, tickets: 1 });
});

it('leaves the tickets’ widget out of the chooser on a network without a shop, but keeps it stored', async () => {
  const widgets = setUp({ shops: [] });
  const { selected, act } = await openChooser();
  expect(selected()).toEqual(['widget.nearest', 'widget.favorites']);
  await act('app-selected ion-reorder', new KeyboardEvent('keydown', { key: 'ArrowDown' }));
  // Hidden tickets keeps its position 1, which nearest now has too, as only the listed widgets are
  // renumbered.
  expect(await widgets.getWidgets()).toEqual({ tickets: 1, favorites: 0, nearest: 1 });
});
