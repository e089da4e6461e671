import { callerOf } from '../caller.ts';
import { page, route } from '../route.ts';
import { join } from './communities.ts';

export const communityRoutes = [
  route('GET', '/community/join', ({ request, url, backend }) => {
    const { account } = callerOf(request, backend);
    // A link from an e-mail opens in the browser, where nobody is signed in.
    if (!account) return page('Plume*', '<p>Ouvre l’application et scanne le code de la personne qui t’invite.</p>', 401);
    const isIn = join(backend.state, account, url.searchParams.get('code') ?? '');
    return isIn ? Response.json({ joined: true }) : Response.json({ error: 'This invitation is over' }, { status: 410 });
  }),
];
