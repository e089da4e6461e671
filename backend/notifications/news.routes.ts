import { notFound, page, route } from '../route.ts';
import { toInstant } from '../timetable/town-time.ts';
import { findMessages, toNotification } from './messages.ts';

const ITEMS = 12;

/** An entry with an unclosed line break and paragraph, a bare "&", and HTML outside of CDATA, as editors paste it. */
const BADLY_FORMED = `<item>
<title>Navette Centre & marché</title>
<description>Samedi, la navette part du marché.<br>Elle passe toutes les 10 minutes.<p>Bonne balade & bon marché</description>
<link></link>
</item>`;

const link = (address: string) => `<span class="notif-link" data-link="${address}">En savoir plus</span>`;

export const newsRoutes = [
  /** The RSS feed that the app reads in networks without a notification centre. */
  route('GET', '/news/network/:network', ({ url, backend }) => {
    const now = backend.control.now();
    const items = findMessages({})
      .map((message) => toNotification(message, url.origin, now))
      .filter(({ type, displayStart }) => type === 'INFORMATION' && toInstant(displayStart ?? '') < now)
      .slice(0, ITEMS)
      .map(
        ({ title, content, link: address }) => `<item>
<title><![CDATA[${title}]]></title>
<description><![CDATA[${content}${address ? link(address) : ''}]]></description>
<link>${address ?? ''}</link>
</item>`,
      );
    const feed = [...items.slice(0, 3), BADLY_FORMED, ...items.slice(3)].join('\n');
    return new Response(
      `<?xml version="1.0" encoding="UTF-8"?>\n<rss version="2.0"><channel><title>Plume</title>\n${feed}\n</channel></rss>`,
      {
        headers: { 'content-type': 'application/rss+xml; charset=utf-8' },
      },
    );
  }),

  /** The web page of a message. */
  route('GET', '/news/messages/:id', ({ params }) => {
    const message = findMessages({}).find(({ id, hasPage }) => hasPage && id === params['id']);
    return message ? page(message.fr[0], message.fr[1]) : notFound();
  }),
];
