/*
 * Draws an order as a one-page PDF invoice in French or English. Order lines, the service fee and
 * discounts become table rows of four cells, and the number of rows decides where the totals
 * stand. The amounts come from the order as they are; just the tax is worked out here, as the
 * difference between the two totals.
 */
import type { Account } from '../accounts/account.ts';
import { pdfOf, write } from '../content/pdf.ts';
import type { Spot } from '../town/ground.ts';
import type { OrderRecord } from './order.ts';

/**
 * An A4 page in points. PDF measures y from the bottom edge, hence the many offsets subtracted
 * from HEIGHT.
 */
const [WIDTH, HEIGHT, MARGIN] = [595, 842, 48];
const TEXTS = {
  fr: {
    title: 'Facture',
    order: 'Commande',
    date: 'Date',
    what: 'Désignation',
    each: 'Prix',
    sum: 'Total TTC',
    fee: 'Frais de service',
    without: 'Total HT',
    tax: 'TVA 10 %',
    total: 'Total payé',
    by: 'Régie des transports d’Ostrel, 1 Place de l’Hôtel de Ville, 39940 Ostrel',
  },
  en: {
    title: 'Invoice',
    order: 'Order',
    date: 'Date',
    what: 'Item',
    each: 'Price',
    sum: 'With tax',
    fee: 'Service fee',
    without: 'Total without tax',
    tax: 'VAT 10%',
    total: 'Total paid',
    by: 'Transport authority of Ostrel, 1 Place de l’Hôtel de Ville, 39940 Ostrel',
  },
};
export type InvoiceLanguage = keyof typeof TEXTS;

/**
 * Writes the cells of a table row at four fixed x positions. Empty cells keep later ones in their
 * column, so a totals row needs two of them between label and amount.
 */
const row = (y: number, cells: string[], font?: 'F1' | 'F2') =>
  cells.map((text, index) => write(text, [[MARGIN, 340, 400, 480][index] ?? 0, y] as Spot, 10, 0, font)).join('\n');

/** Draws an invoice as a PDF of one page. */
export function invoice(
  order: OrderRecord,
  { firstName, lastName }: Pick<Account, 'firstName' | 'lastName'>,
  language: InvoiceLanguage,
) {
  const texts = TEXTS[language];
  // Amounts are in hundredths: 1250 is shown as 12.50 in the order's currency.
  const price = (cents: number) =>
    new Intl.NumberFormat(language, { style: 'currency', currency: order.currencyCode }).format(cents / 100);
  const nameOf = ({ productVariant: { name, translations } }: OrderRecord['lines'][number]) =>
    translations.find(({ languageCode }) => languageCode === language)?.name ?? name;
  const { streetLine1, city } = order.billingAddress ?? {};
  const rows = [
    ...order.lines.map((line) => [
      nameOf(line),
      `x ${line.quantity}`,
      price(line.unitPriceWithTax),
      price(line.linePriceWithTax),
    ]),
    ...(order.shippingWithTax ? [[texts.fee, '', '', price(order.shippingWithTax)]] : []),
    ...order.discounts.map(({ description, amountWithTax }) => [description, '', '', price(amountWithTax)]),
  ];
  // The totals start 56 points below the last row. With 3 rows, the rows stand at 608, 588 and
  // 568, and foot is 842 - 270 - 60 = 512.
  const foot = HEIGHT - 270 - rows.length * 20;
  // The order of these drawing commands matters: a fill colour holds until the next "rg". The band
  // is painted first, then the white heading on it, then the dark colour is set for the rest.
  return pdfOf(
    WIDTH,
    HEIGHT,
    [
      `0.098 0.282 0.58 rg 0 ${HEIGHT - 92} ${WIDTH} 92 re f 1 1 1 rg`,
      write('Plume*', [MARGIN, HEIGHT - 58], 26, 0, 'F2'),
      write(`${texts.title} ${order.code}`, [340, HEIGHT - 56], 14, 0, 'F2'),
      '0.078 0.125 0.227 rg',
      write(`${firstName} ${lastName}`, [MARGIN, HEIGHT - 130], 11, 0, 'F2'),
      write([streetLine1, city].filter(Boolean).join(', '), [MARGIN, HEIGHT - 146], 10),
      write(
        `${texts.date} : ${new Date(order.orderPlacedAt ?? order.createdAt).toLocaleDateString(language === 'en' ? 'en-GB' : 'fr')}`,
        [340, HEIGHT - 130],
        10,
      ),
      row(HEIGHT - 210, [texts.what, '', texts.each, texts.sum], 'F2'),
      ...rows.map((cells, index) => row(HEIGHT - 234 - index * 20, cells)),
      `0.078 0.125 0.227 RG 0.5 w ${MARGIN} ${foot + 18} m ${WIDTH - MARGIN} ${foot + 18} l S`,
      row(foot, [texts.without, '', '', price(order.total)]),
      row(foot - 18, [texts.tax, '', '', price(order.totalWithTax - order.total)]),
      row(foot - 40, [texts.total, '', '', price(order.totalWithTax)], 'F2'),
      write(texts.by, [MARGIN, 40], 8),
    ].join('\n'),
  );
}
