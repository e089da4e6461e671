import { randomUUID } from 'node:crypto';
import { ownedBy } from '../accounts/ownership.ts';
import { callerOf } from '../caller.ts';
import { notFound, route } from '../route.ts';

export const codeRoutes = [
  /** The operator's text, another one each time. Only the ticket's owner gets it. */
  route('GET', '/operator-codes/:validation', ({ params, request, backend }) => {
    const { account } = callerOf(request, backend);
    if (!account) return new Response('Unauthorized', { status: 401 });
    const isTheirs = ownedBy(backend.state.tickets, account).some(({ validations }) =>
      validations.some(({ id }) => id === params['validation']),
    );
    return isTheirs ? new Response(`ACTOLL:${params['validation']}:${randomUUID()}`) : notFound();
  }),
];
