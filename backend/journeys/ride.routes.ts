/*
 * Serves small French booking pages and driver portraits as HTML and SVG built from strings. Each
 * handler works from its link alone and stores nothing, so a confirmation depends only on the
 * query. The car-pool handlers share one lookup by driver id, and portraits are drawn from that id
 * on each request.
 */
import { escapeMarkup, notFound, page, picture, route } from '../route.ts';
import { chance } from '../town/chance.ts';
import { driversOf, type Driver } from './drivers.ts';

const find = (id: string | undefined) => driversOf().find((driver) => driver.id === id);

/**
 * Scales a number drawn from the text to an index: with four entries, 0.6 gives 2.4 and so the
 * third. The index fits only while chance stays at or above 0 and below 1.
 */
const pick = (all: string[], what: string) => all[Math.floor(chance(what) * all.length)];

/** Draws a portrait, always the same for the same driver. */
function portrait({ id }: Driver): string {
  // The key joins the driver's id and the part's name, so parts are drawn separately. Changing a
  // word or the order of colours repaints existing drivers.
  const of = (what: string, ...colours: string[]) => pick(colours, `${id} ${what}`);
  const skin = of('skin', '#F2C7A0', '#D99E73', '#A86F45', '#70452B');
  const hair = of('hair', '#2B1E16', '#6B4226', '#C98B3B', '#8A93A8');
  const long = chance(`${id} length`) > 0.5 ? `<path d="M26 50v26h44V50Z" fill="${hair}"/>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" fill="${of('ground', '#FFC83D', '#BFDDE0', '#CFE6CF', '#F6C78E')}"/>
${long}<path d="M14 96a34 26 0 0 1 68 0Z" fill="${of('shirt', '#194894', '#0A7486', '#B92C18', '#7A3E9D')}"/><path d="M40 60h16v14a8 8 0 0 1-16 0Z" fill="${skin}"/>
<circle cx="48" cy="46" r="20" fill="${skin}"/><path d="M27 46a21 21 0 0 1 42 0c-8-2-14-6-17-11c-5 7-14 10-25 11Z" fill="${hair}"/>
<circle cx="41" cy="48" r="2" fill="#14203A"/><circle cx="55" cy="48" r="2" fill="#14203A"/><path d="M41 55q7 6 14 0" fill="none" stroke="#14203A" stroke-width="2" stroke-linecap="round"/></svg>`;
}

/** Reads an address or a time that the app has put into the link. Empty if the app left the placeholder. */
const told = (url: URL, name: string) => {
  const text = url.searchParams.get(name) ?? '';
  // Escaped here because the text ends up inside a quoted attribute of the form.
  return text.startsWith('value_') ? '' : escapeMarkup(text);
};

/** Booking pages of the car-pool drivers and the on-call minibus. */
export const rideRoutes = [
  route('GET', '/on-call', ({ url }) => {
    // The form has no method or action, so its button sends a GET to this same path with an empty
    // `booked`. That is why only its presence is tested.
    if (url.searchParams.has('booked')) return page('C’est réservé', '<p>Le minibus passe te prendre à l’arrêt.</p>');
    const [from, to, at] = ['from', 'to', 'at'].map((name) => told(url, name));
    const field = (label: string, value: string) => `<label>${label}<input value="${value}"></label>`;
    // Sixteen characters keep the date and minutes: 2026-03-18T08:30:00 becomes 2026-03-18 à
    // 08:30. An empty time stays empty.
    return page(
      'Transport à la demande',
      `<form>${field('Départ', from)}${field('Arrivée', to)}${field('Le', at.slice(0, 16).replace('T', ' à '))}<button name="booked">Réserver</button></form>`,
    );
  }),
  route('GET', '/car-pool/drivers/:driver.svg', ({ params }) => {
    const driver = find(params['driver']);
    // An unknown driver and one without a photo get the same answer.
    return driver?.hasPhoto ? picture(portrait(driver)) : notFound();
  }),
  route('GET', '/car-pool/rides/:driver/:date', ({ params }) => {
    const driver = find(params['driver']);
    if (!driver) return notFound();
    // Turns 2026-03-18 into 18/03/2026.
    const day = (params['date'] ?? '').split('-').toReversed().join('/');
    return page('Réserver un trajet', `<p>${driver.name} t’emmène le ${escapeMarkup(day)}.</p><p>${driver.car}</p>`);
  }),
];
