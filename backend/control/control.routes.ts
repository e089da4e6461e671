import { route } from '../route.ts';
import { toInstant } from '../timetable/town-time.ts';
import type { Next } from './control.ts';

const done = () => new Response(null, { status: 204 });

export const controlRoutes = [
  route('GET', '/control/log', ({ backend }) => Response.json(backend.control.log)),
  route('GET', '/control/outbox', ({ backend }) => Response.json(backend.control.outbox)),
  route('POST', '/control/reset', ({ backend }) => {
    backend.reset();
    return done();
  }),
  route('POST', '/control/next', async ({ backend, request }) => {
    backend.control.expect((await request.json()) as Next);
    return done();
  }),
  route('POST', '/control/tokens', async ({ backend, request }) => {
    backend.control.lifetimes = { ...backend.control.lifetimes, ...((await request.json()) as object) };
    return done();
  }),
  // Time goes on from there: { "at": "2026-03-14T23:50:00+01:00" }
  route('POST', '/control/clock', async ({ backend, request }) => {
    backend.control.ahead = toInstant(((await request.json()) as { at: string }).at) - Date.now();
    return done();
  }),
  route('POST', '/control/down', async ({ backend, request }) => {
    backend.control.down = ((await request.json()) as { down: boolean }).down;
    return done();
  }),
];
