/*
 * Answers with a short sample page in French or English, and with notFound for an unknown language
 * or a kind that holds anything but word characters.
 */
import { notFound, page, route } from '../route.ts';

const TEXTS: Record<string, { title: string; text: string }> = {
  fr: { title: 'Texte d’essai', text: 'Ici se trouve, dans l’app publiée, le texte que tu acceptes.' },
  en: { title: 'Sample text', text: 'In the published app, the text that you accept stands here.' },
};

/** The pages behind agreements and the app's legal links. */
export const legalRoutes = [
  route('GET', '/legal/:kind', ({ params, url }) => {
    // A missing lang means French. An unlisted one such as de leaves title undefined, which the
    // return below turns into notFound.
    const { title, text } = TEXTS[url.searchParams.get('lang') ?? 'fr'] ?? {};
    const kind = params['kind'] ?? '';
    return title && /^\w+$/.test(kind) ? page(`${title} : ${kind.toUpperCase()}`, `<p>${text}</p>`) : notFound();
  }),
];
