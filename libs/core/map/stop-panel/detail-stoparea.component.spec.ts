/*
 * Tests the panel of a stop: which lines it lists, which one is chosen, how directions change and
 * what it asks the map to draw. Each test describes the answers of the lines with a delay and
 * schedules, and a helper renders the component with fake services. The helper returns functions
 * to read texts and tap buttons, along with a record of the drawing requests.
 */
import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { RoutesFetchService } from '@core/api/routes/routes-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { aRouteSchedule } from '@core/schedules/timetable/route-schedule.fixture';
import { provideTranslateService } from '@ngx-translate/core';
import { DetailStopareaComponent, type LinesToDraw } from './detail-stoparea.component';

const there = aRouteSchedule({ Gare: ['10:00'], Halles: ['10:05'], Port: ['10:09'] });
const back = aRouteSchedule({ Port: ['10:10'], Halles: ['10:14'], Gare: ['10:19'] });
/**
 * The same route without trips stands for a line that doesn't run now.
 */
const idle = { ...there, trips: [] };
const aStop = (name: string): AddressMap => ({
  type: AddressMapType.StopArea,
  source: AddressMapSource.StopArea,
  id: name,
  name,
});

/** Each line's answer, and its delay in milliseconds. With null, the request fails. */
type Answers = Record<string, [delay: number, schedules: object[] | null]>;

const draw = async (answers: Answers, stop = signal(aStop('Halles'))) => {
  const lines = Object.keys(answers).map((id) => ({ id, code: id, color: '194894', textColor: 'FFFFFF' }));
  const getLines = vi.fn().mockResolvedValue({ data: { network: { navitia: { stopArea: { lines } } } } });
  const getByLine = async ({ lineId }: { lineId: string }) => {
    // Reads the answer at the time of the request, so a test can change the object and get other
    // schedules at the next load.
    const [delay, routeSchedules] = answers[lineId];
    // Delays decide the order in which the lines answer, whatever their order in the object.
    await new Promise((done) => setTimeout(done, delay));
    if (!routeSchedules) throw new Error('lost');
    return { data: { network: { navitia: { routeSchedules: { routeSchedules } } } } };
  };
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: AddressService, useValue: { convertAddressForMap: (line: object) => line } },
      provideNetwork(),
      { provide: StopsFetchService, useValue: { getLines } },
      { provide: RoutesFetchService, useValue: { getByLine } },
    ],
  });
  const drawn: string[] = [];
  const fixture = TestBed.createComponent(DetailStopareaComponent, {
    bindings: [
      inputBinding('stop', stop),
      outputBinding<LinesToDraw>('drawLines', ({ lines, linesToAnimate }) => {
        // Writes a drawing request as text: "B A, first B" means that B and A are drawn and B is
        // animated.
        drawn.push([lines, linesToAnimate].map((some) => some.map(({ id }) => id).join(' ')).join(', first '));
      }),
    ],
  });
  const element = fixture.nativeElement as HTMLElement;
  const all = (selector: string) => [...element.querySelectorAll<HTMLElement>(selector)];
  const texts = (selector: string) => all(selector).map(({ textContent }) => textContent.trim());
  const tap = async (text: string) => {
    // Takes the first button that contains the text, with upper and lower case kept apart. A
    // missing button makes the test fail here.
    all('button')
      .find(({ textContent }) => textContent.includes(text))!
      .click();
    await fixture.whenStable();
  };
  await fixture.whenStable();
  return { fixture, element, texts, tap, drawn, getLines };
};

it('lists the lines that run now in the order of their answers, and draws them once', async () => {
  const answers: Answers = { A: [50, [there]], B: [0, [there, back]], C: [0, [idle]], D: [0, null] };
  const { texts, tap, drawn, getLines } = await draw(answers);
  // B answers at once and A after 50 ms. C has no trips and D fails, so neither is listed, and the
  // failure doesn't hide the others.
  expect(texts('.chip')).toEqual(['B', 'A']);
  expect(texts('.active-line, li.active')).toEqual(['B', 'Halles']);
  await tap('A');
  // Choosing another line changes the highlight, but must cause neither a second drawing request
  // nor a second request for the lines.
  expect([texts('.active-line'), drawn, getLines.mock.calls.length]).toEqual([['A'], ['B A, first B'], 1]);
});

it('updates the list of running lines at a return, and keeps the chosen line', async () => {
  const answers: Answers = { A: [50, [there]], N: [0, [there]] };
  const { fixture, texts, tap, drawn } = await draw(answers);
  await tap('A');
  // N stops running and A now runs the other way. A must stay chosen although its schedule is a
  // different one.
  answers['N'] = [0, [idle]];
  answers['A'] = [0, [back]];
  // Sets the clock eight hours ahead, where it then stands still, before the page reports that it
  // is visible again.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 8 * 3_600_000);
  document.dispatchEvent(new Event('visibilitychange'));
  await fixture.whenStable();
  expect([texts('.chip'), texts('.active-line'), drawn.at(-1)]).toEqual([['A'], ['A'], 'A, first A']);
});

it('changes the direction of a line, and offers no change for a line with a single one', async () => {
  // B answers first and is chosen at the start, so the first change of direction applies to it.
  const { texts, tap } = await draw({ B: [0, [there, back]], A: [5, [there]] });
  const way = () => texts('ol li').join(' ');
  await tap('other.change');
  expect(way()).toBe('Port Halles Gare');
  await tap('A');
  expect([way(), texts('.direction')]).toEqual(['Gare Halles Port', []]);
  await tap('B');
  await tap('other.change');
  // B was left in the direction that starts at Port, so one more change leads back to Gare. If B
  // had started over, Port would come first here.
  expect(way()).toBe('Gare Halles Port');
});

// A line without trips and a failed request both leave the list empty, but the passenger must get
// different messages.
it.each<[string, Answers, string]>([
  ['no line runs', { C: [0, [idle]] }, 'oneStop.noLineRuns'],
  ['the lines can’t be loaded', { D: [0, null] }, 'oneStop.linesNotLoaded'],
])('shows a message if %s', async (_, answers, text) => {
  // Keeps messages logged as errors out of the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  const { element, drawn } = await draw(answers);
  expect(element.textContent).toContain(text);
  // Without a running line, there must be no drawing request at all, not even one with empty
  // lists.
  expect(drawn).toEqual([]);
});
