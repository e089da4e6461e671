/*
 * Serves the web forms for signing in at a realm and for setting a new password, and a page that
 * displays a code from its URL. A successful sign-in leaves a code in
 * `backend.authorizationCodes`, which the token endpoint later takes out again. The password form
 * works the other way round: its code already lies in an account and is removed once it has been
 * used. Input that is refused leads back to the same form with a message and an error status.
 */
import { randomUUID } from 'node:crypto';
import { findAccount, isGoodPassword } from '../accounts/account.ts';
import { isOfThisMachine } from '../cors.ts';
import { escapeMarkup, notFound, page, route, type Visit } from '../route.ts';
import { REALMS } from './realms.ts';

/**
 * The form has no action, so the browser posts to the page's own URL and `redirect_uri` is still
 * in the query when `signIn` runs. The message goes into the markup unescaped, so pass fixed text
 * only.
 */
const signInForm = (message = '') =>
  page(
    'Connexion',
    `<p role="alert">${message}</p><form method="post"><label>Adresse e-mail<input name="username" type="email" autocomplete="username" required></label>
<label>Mot de passe<input name="password" type="password" autocomplete="current-password" required></label><button>Me connecter</button></form>`,
    message ? 401 : 200,
  );

/** Signs in and redirects to the app with a code, which the app exchanges for tokens. */
async function signIn({ request, url, params, backend }: Visit): Promise<Response> {
  const redirectUri = url.searchParams.get('redirect_uri') ?? '';
  // The code will be sent to this address, so it is checked before any code is created.
  if (!isOfThisMachine(redirectUri)) return page('Adresse de retour refusée', '', 400);
  const form = new URLSearchParams(await request.text());
  const account = findAccount(backend.state, form.get('username') ?? '');
  // An unknown address and a wrong password get the same message, so the form doesn't tell which
  // addresses have an account.
  if (!account || account.password !== form.get('password')) return signInForm('Adresse ou mot de passe incorrect.');
  const code = randomUUID();
  // Realm and return address are kept with the code because the exchange for tokens must name the
  // same two.
  backend.authorizationCodes.set(code, { realm: params['realm'] ?? '', accountId: account.id, redirectUri });
  // Other parameters that the return address already has are kept; only `code` is set or replaced.
  const back = new URL(redirectUri);
  back.searchParams.set('code', code);
  return new Response(null, { status: 302, headers: { location: back.href } });
}

const accountForm = (code: string, message = '') =>
  page(
    'Nouveau mot de passe',
    `<p role="alert">${message}</p><form method="post"><label>Code reçu par e-mail<input name="code" value="${escapeMarkup(code)}" required></label>
<label>Nouveau mot de passe<input name="password" type="password" autocomplete="new-password" required></label><button>Enregistrer</button></form>`,
    message ? 400 : 200,
  );

/** Sets a new password for the account to which the code was mailed. */
async function changePassword({ request, backend }: Visit): Promise<Response> {
  const form = new URLSearchParams(await request.text());
  const code = form.get('code') ?? '';
  const password = form.get('password') ?? '';
  // A missing code becomes an empty string, which doesn't match accounts without a pending code,
  // as theirs is undefined.
  const account = backend.state.accounts.find(({ codes }) => codes.password?.code === code);
  if (!account) return accountForm(code, 'Ce code ne vaut plus.');
  // A password that is refused doesn't use up the code, so the form can be sent again with it.
  if (!isGoodPassword(password)) return accountForm(code, 'Ce mot de passe est trop simple.');
  // Whoever has the code has read the mail, so the address counts as verified too.
  Object.assign(account, { password, emailVerified: true });
  delete account.codes.password;
  return page('C’est fait', '<p>Tu peux te connecter dans l’app avec ton nouveau mot de passe.</p>');
}

const ofRealm = (answer: (visit: Visit) => Response | Promise<Response>) => (visit: Visit) =>
  REALMS[visit.params['realm'] ?? ''] ? answer(visit) : notFound();

export const identityPages = [
  route(
    'GET',
    '/auth/realms/:realm/protocol/openid-connect/auth',
    ofRealm(() => signInForm()),
  ),
  route('POST', '/auth/realms/:realm/protocol/openid-connect/auth', ofRealm(signIn)),
  route(
    'GET',
    '/auth/realms/:realm/account',
    ofRealm(({ url }) => accountForm(url.searchParams.get('code') ?? '')),
  ),
  route('POST', '/auth/realms/:realm/account', ofRealm(changePassword)),

  // The second provider's web site, to which its sign-in page leads.
  route('GET', '/mobility-account/mon-profil/', ({ url }) =>
    page('Compte mobilité', `<p>Ton code pour l’app :</p><code>${escapeMarkup(url.searchParams.get('code') ?? '')}</code>`),
  ),
];
