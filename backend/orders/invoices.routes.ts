import { callerOf } from '../caller.ts';
import { notFound, route, type Visit } from '../route.ts';
import { invoice, type InvoiceLanguage } from './invoice.ts';

/** Sends an invoice to the buyer, and 404 to everybody else. */
function answer({ request, backend }: Visit, id: string | null, language: InvoiceLanguage): Response {
  const { account } = callerOf(request, backend);
  const order = backend.state.orders.find((one) => one.id === id && one.owner === account?.id && one.invoice);
  if (!account || !order) return notFound();
  return new Response(new Uint8Array(invoice(order, account, language)), { headers: { 'content-type': 'application/pdf' } });
}

export const invoiceRoutes = [
  // Addresses that stand in the invoices' records.
  route('GET', '/invoices/:order.pdf', (visit) => answer(visit, visit.params['order'] ?? null, 'fr')),
  // Orders without such an address: the app asks a printing tool for the PDF.
  route('GET', '/pdf/:host/invoice', (visit) => {
    const { searchParams } = visit.url;
    return answer(visit, searchParams.get('orderId'), searchParams.get('languageCode') === 'en' ? 'en' : 'fr');
  }),
];
