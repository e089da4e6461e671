/*
 * Serves a user's debt message as HTML, and the page on which that debt is paid. Both find the
 * message by the user in the path. Posting the form removes it from the state; if no other is left
 * for that user, the message is then not found and the page says that all is settled.
 */
import type { Backend } from '../backend.ts';
import { notFound, page, route, type Visit } from '../route.ts';

const findMessage = ({ state }: Backend, { params }: Visit) => state.debtMessages.find(({ owner }) => owner === params['user']);
/**
 * 1240 cents become `12,40 €`.
 */
const price = (cents: number) => `${(cents / 100).toFixed(2).replace('.', ',')} €`;

/** A message as a network's office writes it. Its editor leaves styles and scripts in, which the app must remove. */
const write = (amount: number, link: string) => `<style>p { color: red }</style>
<p>Bonjour,</p>
<p>ta carte a refusé <strong>${price(amount)}</strong> d’autopartage en février. Tes services reviennent dès que c’est réglé.</p>
<ul><li>12 février : Citiz, 8,10 €</li><li>19 février : Citiz, 4,30 €</li></ul>
<p><a href="${link}" onclick="alert(1)">Régler maintenant</a></p>
<script>document.title = 'Dette';</script>`;

export const debtRoutes = [
  route('GET', '/profiles/:user/message.html', (visit) => {
    const message = findMessage(visit.backend, visit);
    if (!message) return notFound();
    // The link takes the origin of this request, so it leads back to the address that the caller
    // used.
    const text = write(message.amount, `${visit.url.origin}/debts/${message.owner}`);
    return new Response(text, { headers: { 'content-type': 'text/html; charset=utf-8' } });
  }),
  route('GET', '/debts/:user', (visit) => {
    const message = findMessage(visit.backend, visit);
    return message
      ? page('Régler', `<form method="post"><p>${price(message.amount)}</p><button>Payer</button></form>`)
      : page('C’est réglé', '<p>Tu peux revenir à Plume.</p>');
  }),
  route('POST', '/debts/:user', (visit) => {
    const { state } = visit.backend;
    // The state is replaced only after the filter has finished, so each comparison finds the same
    // message. Without a message nothing is removed, and paying twice does no harm.
    state.debtMessages = state.debtMessages.filter((message) => message !== findMessage(visit.backend, visit));
    return page('C’est réglé', '<p>Tu peux revenir à Plume.</p>');
  }),
];
