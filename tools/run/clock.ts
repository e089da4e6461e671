/** When the journeys begin, and the tests of backend and tools: at that hour nobody waits long for a bus. */
const { TEST_CLOCK = '2026-03-18T17:42+01:00', STARTED_APP } = process.env;

/** Milliseconds from the real clock to theirs. The app of `npm start` keeps the real one. */
export const ahead = STARTED_APP ? 0 : Date.parse(TEST_CLOCK) - Date.now();
if (Number.isNaN(ahead)) throw new Error(`TEST_CLOCK is no moment such as 2027-01-04T03:30+01:00: "${TEST_CLOCK}"`);

/** Shifts the clock of a program or of a page, which is given this text alone. Timers go on as they are. */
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

/** Options by which Node starts a program with that clock. */
export const withClock = ['--import', `${import.meta.url}?${ahead}`];

const { search } = new URL(import.meta.url);
if (search) shiftClock(Number(search.slice(1)));
