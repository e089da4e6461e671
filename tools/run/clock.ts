/** Time at which all tests but the unit tests start: an evening with frequent buses. */
const { TEST_CLOCK = '2026-03-18T17:42+01:00', STARTED_APP } = process.env;

/** Milliseconds from the real time to the tests' time. 0 with an app of `npm start`, which uses the real time. */
export const ahead = STARTED_APP ? 0 : Date.parse(TEST_CLOCK) - Date.now();
if (Number.isNaN(ahead)) throw new Error(`TEST_CLOCK is no moment such as 2027-01-04T03:30+01:00: "${TEST_CLOCK}"`);

/**
 * Moves the clock of a program or page. Timers aren't affected. Must not use anything outside this function: a page gets only its
 * source text.
 */
export function shiftClock(ms: number): void {
  const { now } = Date;
  Date.now = () => now() + ms;
  globalThis.Date = new Proxy(Date, {
    construct: (real, values, made) => Reflect.construct(real, values.length ? values : [Date.now()], made) as Date,
    apply: () => new Date().toString(),
  });
  const shift = (owner: object | undefined, key: string) => {
    const get = owner && Object.getOwnPropertyDescriptor(owner, key)?.get;
    if (get)
      Object.defineProperty(owner, key, {
        get(this: object) {
          return Number(get.call(this)) + ms;
        },
      });
  };
  shift(Performance.prototype, 'timeOrigin');
  shift(globalThis.GeolocationPosition?.prototype, 'timestamp');
}

/** Options that start Node with the tests' clock. */
export const withClock = ['--import', `${import.meta.url}?${ahead}`];

const { search } = new URL(import.meta.url);
if (search) shiftClock(Number(search.slice(1)));
