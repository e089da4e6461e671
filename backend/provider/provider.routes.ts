import { readFileSync } from 'node:fs';
import type { Backend } from '../backend.ts';
import type { TypedCard } from '../payments/saved-cards.ts';
import { notFound, route } from '../route.ts';
import { charge, type Intent } from './intents.ts';

const fileOf = (name: string, type: string) =>
  new Response(readFileSync(`${import.meta.dirname}/${name}`), { headers: { 'content-type': `${type}; charset=utf-8` } });

interface Confirmation {
  secret: string;
  /** The provider's id of a saved card, or a typed card. Without one, the request only reads the state. */
  card?: string | TypedCard;
}

function findSavedCard({ state }: Backend, id: string) {
  const last4 = state.paymentCards.find(({ metadata }) => metadata?.id === id)?.last4;
  return last4 ? { paymentMethod: id, last4 } : null;
}

/** The fields of an intent that the provider's script may read. */
const tell = ({ id, secret, status, paymentMethod, pays, refusal }: Intent) => ({
  intent: { id, client_secret: secret, status, payment_method: paymentMethod, amount: pays?.amount, currency: 'eur' },
  refusal,
  question: status === 'requires_action' ? `/bank/${id}/question` : null,
});

export const providerRoutes = [
  route('GET', '/provider/script.js', () => fileOf('script.js', 'text/javascript')),
  route('GET', '/provider/field.html', () => fileOf('field.html', 'text/html')),
  route('GET', '/provider/field.js', () => fileOf('field.js', 'text/javascript')),

  // Called by the provider's script, and by tests in place of a device wallet.
  route('POST', '/provider/confirm', async ({ request, backend }) => {
    const { secret, card } = (await request.json()) as Confirmation;
    const intent = backend.state.intents.find((one) => one.secret === secret);
    const used = typeof card === 'string' ? findSavedCard(backend, card) : card;
    if (!intent || (card && !used)) return notFound();
    const context = { state: backend.state, control: backend.control, address: new URL(request.url).origin };
    return Response.json(tell(used ? charge(context, intent, used) : intent));
  }),
];
