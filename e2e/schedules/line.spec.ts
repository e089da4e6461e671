/*
 * Tests the page of a line at a fixed rush hour: its moving vehicle, browsing between trips, the
 * choice of another day, and its behaviour without a backend or connection. Most checks read the
 * planned time at the first stop through one helper, and compare it before and after an action to
 * tell which trip is shown. The tests get their start time from the shared rush-hour fixture; the
 * one with the moving vehicle also installs a browser clock that it can advance by itself.
 */
import { goThroughTunnel, openLine } from '../support/passenger.ts';
import { expect, texts, type Page } from '../support/test.ts';
import { findStop, RUSH_HOUR, test } from './rush-hour.ts';

const text = texts('fr');
const button = (page: Page, key: string) => page.getByRole('button', { name: text(key), exact: true });
const stops = (page: Page) => page.locator('app-line-schedule').getByRole('listitem');
/**
 * Matches the start of the name, as the rest of the button's text changes with the chosen hours.
 */
const hours = (page: Page) => page.getByRole('button', { name: new RegExp(`^${text('aria.action.hours')}`) });
const vehicle = (page: Page) => page.locator('app-line-schedule app-vehicle-marker .disc');

/** Planned time at the first stop, in minutes since midnight. */
async function leavesAt(page: Page): Promise<number> {
  // Takes the last time in the row if it shows several. "17:45" gives 17 * 60 + 45 = 1065. Without
  // a time the result is NaN, which no greater or less comparison accepts, so polling goes on
  // until the row is filled.
  const times = (await stops(page).first().innerText()).match(/\d\d:\d\d/g) ?? [];
  const [hour, minute] = (times.at(-1) ?? '').split(':').map(Number);
  return Number(hour) * 60 + Number(minute);
}

test('a tap on a departure opens its line at that stop, with the moving vehicle', async ({ openAtRushHour, page }) => {
  // Installed before the app opens, so that the page's timers already belong to the clock that is
  // advanced below.
  await page.clock.install({ time: RUSH_HOUR });
  await openAtRushHour('/schedules/StopArea');
  await findStop(page, 'hot', 'Hôtel de Ville');
  const row = page.locator('app-carding-one-passage[role=link]').nth(2);
  // Reads the line and the direction from the row's label, up to the opening bracket, because the
  // third departure isn't fixed here. The heading and direction checked below must match them.
  const [, line = '', direction = ''] =
    (await row.getAttribute('aria-label'))?.match(/^Ligne (\w+) en direction de (.+) \(/) ?? [];
  await row.click();
  await expect(page.getByRole('heading', { name: `Ligne ${line}`, level: 1, exact: true })).toBeVisible();
  await expect(page.getByText(`${text('detailLine.direction')} ${direction}`)).toBeVisible();
  const own = stops(page).filter({ hasText: text('itinerary.myPosition') });
  await expect(own).toContainText('Hôtel de Ville');
  await expect(own).toBeInViewport();

  // A marker without a box counts as 0.
  const height = async () => (await vehicle(page).boundingBox())?.y ?? 0;
  await expect(vehicle(page)).toHaveCount(1);
  const before = await height();
  // Lets one minute pass for the page without waiting for it. The marker must then be more than 10
  // pixels lower; the position is polled because the move may still be drawn.
  await page.clock.runFor(60_000);
  await expect.poll(height).toBeGreaterThan(before + 10);

  await own.getByRole('link').click();
  await expect(page.getByRole('heading', { name: 'Hôtel de Ville', level: 1 }).last()).toBeVisible();
});

test('the page of a line shows earlier and later trips by button, and the next one by a swipe', async ({ openAtRushHour }) => {
  const page = await openAtRushHour('/schedules/Line');
  await openLine(page, 'C3');
  // The sign lets one comparison serve both directions: going back from 1060 to 1050 means -1050 >
  // -1060. The second round starts from the trip where the first one ended.
  for (const [side, sign] of [
    ['aria.line.previous', -1],
    ['aria.line.next', 1],
  ] as const) {
    // Twenty trips each way, to go well beyond those shown at first. The button must be enabled
    // before a click, and the time must have changed before the next "before" is read, or a click
    // could be counted against the old trip.
    for (let count = 0; count < 20; count++) {
      const before = await leavesAt(page);
      await expect(button(page, side)).not.toHaveAttribute('aria-disabled');
      await button(page, side).click();
      await expect.poll(async () => (await leavesAt(page)) * sign).toBeGreaterThan(before * sign);
    }
  }
  // The first stop of one direction has to be the last stop of the other.
  const first = await stops(page).first().getByRole('link').innerText();
  await button(page, 'detailLine.changeDirection').click();
  await expect(stops(page).last().getByRole('link')).toHaveText(first);

  const before = await leavesAt(page);
  // Playwright's touchscreen can only tap, so the swipe is sent through the DevTools protocol,
  // which ties this test to Chromium.
  const touch = await page.context().newCDPSession(page);
  const move = (type: string, ...touchPoints: { x: number; y: number }[]) =>
    touch.send('Input.dispatchTouchEvent', { type: type as 'touchStart', touchPoints });
  await move('touchStart', { x: 300, y: 450 });
  // Moves left in steps of 10 from 290 to 130, nearly level, so that it counts as a horizontal
  // swipe and not as scrolling. The end is sent without touch points, as the protocol demands.
  for (let x = 290; x > 120; x -= 10) await move('touchMove', { x, y: 455 });
  await move('touchEnd');
  await expect.poll(() => leavesAt(page)).toBeGreaterThan(before);
});

test('a stop of a line can be tapped right below the header after scrolling', async ({ openAtRushHour }) => {
  const page = await openAtRushHour('/schedules/Line');
  await openLine(page, 'C3');
  await stops(page).first().hover();
  await page.mouse.wheel(0, 300);
  const above = page.locator('app-line-alert');
  await expect(above).toBeInViewport();
  // Measures and taps again on each try, because the header may still be moving after the scroll.
  // The point is 40 pixels below the alert, where a stop must react. The short inner timeout
  // leaves room for several tries within the 5 seconds.
  await expect(async () => {
    const { y = 0, height = 0 } = (await above.boundingBox()) ?? {};
    await page.touchscreen.tap(60, y + height + 40);
    await expect(page).toHaveURL(/detail-stop$/, { timeout: 1000 });
  }).toPass({ timeout: 5000 });
});

test('the timetable of a line changes to another day only once the choice is confirmed', async ({ openAtRushHour }) => {
  const page = await openAtRushHour('/schedules/Line');
  await openLine(page, 'A');
  const before = await leavesAt(page);
  // Chooses a day and a slot, then closes the picker with the given button, so that cancelling and
  // confirming go through the same steps. It returns once the picker is gone.
  const pick = async (day: string, slot: string, end: string) => {
    await hours(page).click();
    const onCalendar = page.getByRole('button', { name: day });
    // Waits until the calendar has slid in and scrolled to its month.
    await expect(onCalendar).toBeInViewport({ ratio: 1 });
    await expect(async () => {
      // Taps by position: Playwright's `tap` would first scroll the calendar to another month.
      const { x = 0, y = 0, width = 0, height = 0 } = (await onCalendar.boundingBox()) ?? {};
      await page.touchscreen.tap(x + width / 2, y + height / 2);
      await expect(onCalendar).toHaveClass(/calendar-day-active/, { timeout: 1000 });
    }).toPass();
    await page.locator('app-filter-carding').getByRole('button', { name: slot, exact: true }).click();
    await button(page, end).click();
    await expect(page.locator('app-hours-picker-schedule')).toHaveCount(0);
  };
  await pick('vendredi 20 mars', '14h / 16h', 'other.cancel');
  // The cancelled choice must leave the trip as it was; the same choice is confirmed next.
  expect(await leavesAt(page)).toBe(before);
  await pick('vendredi 20 mars', '14h / 16h', 'other.validate');
  // The \s also accepts the no-break spaces of French typography.
  await expect(hours(page)).toHaveText(/14\sh à 16\sh\s+le 20\/03/);
  // Polled until the new timetable is there: the first trip of the slot leaves from 14:00 (840) to
  // before 14:30 (870). The lower bound can then be checked at once.
  await expect.poll(() => leavesAt(page)).toBeLessThan(14.5 * 60);
  expect(await leavesAt(page)).toBeGreaterThanOrEqual(14 * 60);
  // The timetable of another day has no vehicle on the road.
  await expect(vehicle(page)).toHaveCount(0);
});

test('the page of a line loads after "retry" once the backend is up', async ({ openAtRushHour, backend, expectErrors }) => {
  const page = await openAtRushHour('/schedules/Line');
  await openLine(page, '12');
  // Allowed from here on, so that a failed request while the page first opens would still count as
  // an error.
  expectErrors(/Http failure response/);
  await backend.down();
  await page.reload();
  await expect(page.getByRole('heading', { name: text('schedule.notLoaded') })).toBeVisible();
  await backend.down(false);
  await button(page, 'other.retry').click();
  await expect(stops(page).first()).toBeVisible();
});

test('the pages of line and stop stay open when the connection breaks and returns', async ({ openAtRushHour, expectErrors }) => {
  // The last pattern covers parts of the app that the browser loads on demand and can't fetch
  // without a connection.
  expectErrors(/ERR_INTERNET_DISCONNECTED|Http failure|dynamically imported module/);
  const page = await openAtRushHour('/schedules/Line');
  await openLine(page, 'C3');
  await goThroughTunnel(page);
  // Opening the stop right after the first tunnel shows that the page of the line still works, not
  // merely that it is still visible.
  await stops(page).first().getByRole('link').click();
  await expect(page).toHaveURL(/\/detail-stop$/);
  await goThroughTunnel(page);
  await expect(page).toHaveURL(/\/detail-stop$/);
});
