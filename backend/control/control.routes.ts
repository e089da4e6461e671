/*
 * Lets tests look into the backend and steer it over HTTP. The GET routes return what was recorded
 * as JSON. The POST routes change `backend.control` or the state, and answer with an empty 204
 * when that is done.
 */
import { tellBooks } from '../payments/statement.ts';
import { route } from '../route.ts';
import { toInstant } from '../timetable/town-time.ts';
import { LINES } from '../town/lines.ts';
import { coaches } from '../town/region.ts';
import { STOPS } from '../town/stops.ts';
import type { Next } from './control.ts';

const done = () => new Response(null, { status: 204 });

export const controlRoutes = [
  route('GET', '/control/log', ({ backend }) => Response.json(backend.control.log)),
  route('GET', '/control/outbox', ({ backend }) => Response.json(backend.control.outbox)),
  // Money taken, tickets, top-ups and transfers, by passenger.
  route('GET', '/control/books', ({ backend }) => Response.json(tellBooks(backend.state))),
  route('POST', '/control/reset', ({ backend }) => {
    backend.reset();
    return done();
  }),
  route('POST', '/control/next', async ({ backend, request }) => {
    backend.control.expect((await request.json()) as Next);
    return done();
  }),
  route('POST', '/control/tokens', async ({ backend, request }) => {
    // Merges, so `{ "access": 5 }` leaves `refresh` as it was. It makes a new object because the
    // default is the shared `LIFETIMES`: changed in place, it would keep the new values after a
    // reset.
    backend.control.lifetimes = { ...backend.control.lifetimes, ...((await request.json()) as object) };
    return done();
  }),
  // Sets the time from which the clock goes on: { "at": "2026-03-14T23:50:00+01:00" }
  route('POST', '/control/clock', async ({ backend, request }) => {
    // Stores a difference, so the clock runs on from the given instant. Ordered at 12:00 for 23:50
    // of the same day, `ahead` is 11 h 50 min in milliseconds; an earlier instant makes it
    // negative.
    backend.control.ahead = toInstant(((await request.json()) as { at: string }).at) - Date.now();
    return done();
  }),
  // Fills the network up to this number of lines: { "count": 1000 }
  route('POST', '/control/lines', async ({ backend, request }) => {
    const { count } = (await request.json()) as { count: number };
    // Counts from the built-in lines, not from an earlier order, so a second request replaces the
    // extra lines instead of adding to them.
    const more = coaches(count - LINES.length);
    // Networks without lines stay empty. The others get new arrays, which leaves `LINES` and
    // `STOPS` unchanged.
    backend.state.networks = backend.state.networks.map((network) =>
      network.lines.length ? { ...network, lines: [...LINES, ...more.lines], stops: [...STOPS, ...more.stops] } : network,
    );
    return done();
  }),
  // Holds back the answers to an operation, or without a name all answers: { "name": "getMe" }
  route('POST', '/control/hold', async ({ backend, request }) => {
    backend.control.hold(((await request.json()) as { name?: string }).name);
    return done();
  }),
  route('POST', '/control/let-go', ({ backend }) => (backend.control.letGo() ? done() : new Response(null, { status: 409 }))),
  route('POST', '/control/delay', async ({ backend, request }) => {
    backend.control.delayMs = ((await request.json()) as { ms: number }).ms;
    return done();
  }),
  route('POST', '/control/down', async ({ backend, request }) => {
    backend.control.down = ((await request.json()) as { down: boolean }).down;
    return done();
  }),
];
