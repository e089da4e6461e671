import { randomUUID } from 'node:crypto';
import { ownedBy } from '../accounts/ownership.ts';
import { callerOf } from '../caller.ts';
import { notFound, route } from '../route.ts';

export const codeRoutes = [
  /** Text of an operator's code, different each time. Only the ticket's owner can read it. */
  route('GET', '/operator-codes/:validation', ({ params, request, backend }) => {
    const { account } = callerOf(request, backend);
    if (!account) return new Response('Unauthorized', { status: 401 });
    const isTheirs = ownedBy(backend.state.tickets, account).some(({ validations }) =>
      validations.some(({ id }) => id === params['validation']),
    );
    return isTheirs ? new Response(`ACTOLL:${params['validation']}:${randomUUID()}`) : notFound();
  }),
];
