/*
 * Serves the pages on which a passenger answers for a payment outside the app: the bank's
 * question, the mobile-money page and the closing pages. Each question is shown by a GET and
 * answered by a POST to the same address. The bank's answer goes through answerBank, which moves
 * the intent on, and is then posted to the app's window by a script. The mobile-money answer is
 * written to the order with conclude, and the browser is sent back to an address kept in the
 * intent.
 */
import type { Backend } from '../backend.ts';
import { isOfThisMachine } from '../cors.ts';
import { conclude } from '../payments/books.ts';
import { escapeMarkup, notFound, page, route, type Visit } from '../route.ts';
import { answerBank, type Intent } from './intents.ts';

/**
 * Amounts are whole cents: 1250 is shown as 12,50 €.
 */
const price = (cents: number) => new Intl.NumberFormat('fr', { style: 'currency', currency: 'EUR' }).format(cents / 100);
const findIntent = ({ state }: Backend, { params }: Visit): Intent | undefined =>
  state.intents.find(({ id }) => id === params['intent']);
const contextOf = ({ backend, url }: Visit) => ({ state: backend.state, control: backend.control, address: url.origin });

/**
 * The form has no action, so it posts to the address of the page that shows it. A page using these
 * buttons needs a POST route on its own path.
 */
const buttons = (yes: string, no: string) =>
  `<form method="post"><button name="answer" value="yes">${yes}</button><button name="answer" value="no" style="background:none;color:#194894">${no}</button></form>`;
/**
 * Anything but "yes", including a missing answer, counts as a refusal.
 */
const isYes = async ({ request }: Visit) => (await request.formData()).get('answer') === 'yes';

/** Sends the result to the app's window. That is `top`, since the bank's question may stand in several nested frames. */
const report = (isConfirmed: boolean) =>
  `<script>top.postMessage({ type: '3DS-authentication-info', value: '${isConfirmed ? 'success' : 'failure'}' }, '*')</script>`;

export const paymentPages = [
  /** The bank's page, with its question in a frame. */
  route('GET', '/bank/:intent', (visit) => {
    if (!findIntent(visit.backend, visit)) return notFound();
    const frame = `<iframe title="Question de la banque" src="${visit.url.pathname}/question" style="width:100%;height:24rem;border:0"></iframe>`;
    return page('Banque des Deux Rives', frame);
  }),
  route('GET', '/bank/:intent/question', (visit) => {
    const intent = findIntent(visit.backend, visit);
    // The question exists only while the bank waits for an answer. An unknown intent has no status
    // and ends here too.
    if (intent?.status !== 'requires_action') return notFound();
    const what = intent.pays ? `le paiement de ${price(intent.pays.amount)}` : 'l’ajout de ta carte';
    return page('C’est bien toi ?', `<p>Confirme ${what}.</p>${buttons('Confirmer', 'Refuser')}`);
  }),
  route('POST', '/bank/:intent/question', async (visit) => {
    // answerBank gives null if the intent no longer waits or its payment isn't pending. That is
    // reported to the app as a failure, like a refusal.
    const intent = answerBank(contextOf(visit), visit.params['intent'] ?? '', await isYes(visit));
    const isConfirmed = intent?.status === 'succeeded';
    return page(isConfirmed ? 'C’est confirmé' : 'C’est refusé', report(isConfirmed));
  }),

  /** The page of a mobile-money provider, with links back to the app. */
  route('GET', '/mobile-money/:intent', (visit) => {
    // The empty object lets an unknown intent fall into the same check as one that only saves a
    // card.
    const { pays, status } = findIntent(visit.backend, visit) ?? {};
    if (!pays || status === 'succeeded') return notFound();
    return page('Argent mobile', `<p>Plume demande ${price(pays.amount)}.</p>${buttons('Payer', 'Annuler')}`);
  }),
  route('POST', '/mobile-money/:intent', async (visit) => {
    const intent = findIntent(visit.backend, visit);
    if (!intent?.pays) return notFound();
    const { order, payment } = intent.pays;
    const outcome = (await isYes(visit))
      ? { state: 'Settled' as const }
      : { state: 'Declined' as const, errorMessage: 'cancelled' };
    const { payments } = conclude(contextOf(visit), order, payment, outcome);
    // Success is read from the payments that conclude returns, not from the button, so a yes
    // counts only if this payment now stands as settled.
    const isPaid = payments.some(({ id, state }) => id === payment && state === 'Settled');
    if (isPaid) intent.status = 'succeeded';
    const back = intent.returns?.[isPaid ? 'success' : 'error'] ?? '';
    // Status 303 makes the browser fetch the next page with GET after this POST. An address that
    // isOfThisMachine turns down leads to a plain closing page instead.
    return isOfThisMachine(back)
      ? new Response(null, { status: 303, headers: { location: back } })
      : page(isPaid ? 'C’est payé' : 'Rien n’est payé', '<p>Tu peux revenir à Plume.</p>');
  }),

  /** Last pages of a payment. On a phone their link opens the app; in a browser the app waits in its own tab. */
  ...[
    { path: '/external-payments/storeSuccess', title: 'C’est payé', link: 'external-payments-success' },
    { path: '/external-payments/storeFail/', title: 'Rien n’est payé', link: 'external-payments-error' },
  ].map(({ path, title, link }) =>
    route('GET', path, ({ url }) => {
      const service = escapeMarkup(url.searchParams.get('serviceId') ?? '');
      // Without an appId the page assumes a phone and shows the link; an id that starts with
      // "web." gets the hint about the tab.
      const isOnPhone = !url.searchParams.get('appId')?.startsWith('web.');
      const back = isOnPhone
        ? `<a href="plume://${link}?serviceId=${service}">Revenir à Plume</a>`
        : 'Reviens à l’onglet de Plume : il t’attend.';
      return page(title, `<p>${back}</p>`);
    }),
  ),
];
