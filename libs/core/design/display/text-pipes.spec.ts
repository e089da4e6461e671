/*
 * Checks the pipes and functions that write prices, record texts, names, IBANs, weights, search
 * results and addresses. Plain functions are called directly, and pipes that inject services are
 * made by `create` or `TestBed.inject`. Most cases are tables in which each row holds the input
 * and the exact text expected, so a new edge case is usually one more row.
 */
import { registerLocaleData } from '@angular/common';
import localeFr from '@angular/common/locales/fr';
import { TestBed } from '@angular/core/testing';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { capitalize } from './capitalize';
import { CoordsToAddressPipe } from './coords-to-address.pipe';
import { formatIban } from './iban-formatter.pipe';
import { PoisFormatPipe } from './pois-format.pipe';
import { PricePipe } from './price.pipe';
import { selectTranslation } from './select-translation';
import { formatWeight } from './weight-converter.pipe';

// Angular has just the data of en-US built in, and its currency pipe throws for a locale whose
// data isn't registered.
registerLocaleData(localeFr);
/**
 * Pipes call `inject` while their fields are set up, which fails outside an injection context.
 * `TestBed.inject` would not find a pipe such as `PricePipe`, which has no provider.
 */
const create = <T>(pipe: new () => T): T => TestBed.runInInjectionContext(() => new pipe());

// Without a currency, the configured one counts. The code "xof" is put in capitals first, then
// written without decimals and with "F" for its symbol. An amount of 0 is a price, whereas null
// gives no text.
it.each([
  [1234.5, undefined, '1 234,50 €'],
  [0, 'EUR', '0,00 €'],
  [1500, 'xof', '1 500 F'],
  [2, 'CHF', '2,00 CHF'],
  [null, 'EUR', null],
])('writes %s %s as %s', (amount, currency, text) => {
  // French prices contain no-break spaces, which `\s` matches too, so the rows can use plain ones.
  // The last step turns the undefined of `?.` back into null.
  expect(create(PricePipe).transform(amount, currency)?.replace(/\s/g, ' ') ?? null).toBe(text);
});

describe('the text of a record in the passenger’s language', () => {
  // The empty French name counts as missing, so the record's own "Ticket jour" is used.
  const translations = [
    { languageCode: 'fr', name: '' },
    { languageCode: 'en', name: 'Day ticket' },
  ];
  // Has no `translations` at all, so each result comes from the record itself or, for the English
  // label, from its category.
  const agreement = { category: 'CGU', label: 'Conditions', url: '/fr' };
  // The English entry comes first but has no address. The search goes on past it and takes "/fr"
  // from the French one.
  const unlinked = { ...agreement, url: null, translations: [{ languageCode: 'en' }, { languageCode: 'fr', url: '/fr' }] };
  it.each([
    ['its translation', { name: 'Ticket jour', translations }, 'name', 'en', 'Day ticket'],
    ['its own text for an empty translation', { name: 'Ticket jour', translations }, 'name', 'fr', 'Ticket jour'],
    ['a text of the app for an English agreement', agreement, 'label', 'en', 'quenvo.core.agreements.cgu'],
    ['its own text for a French agreement', agreement, 'label', 'fr', 'Conditions'],
    ['its French address without an English one', agreement, 'url', 'en', '/fr'],
    ['the address of any translation without an own one', unlinked, 'url', 'en', '/fr'],
    ['nothing without a text or translation', { translations: null }, 'name', 'fr', null],
    ['nothing without a record', null, 'name', 'fr', null],
  ] as const)('is %s', (_, record, field, language, text) => expect(selectTranslation(record, field, language)).toBe(text));
});

// Capitals are expected after a space, a hyphen and a full stop, and small letters elsewhere,
// accented ones included.
it.each([
  ['JEAN-PIERRE DU st.martin', 'Jean-Pierre Du St.Martin'],
  ['ÉCOLE', 'École'],
  ['', ''],
])('capitalises "%s"', (text, result) => expect(capitalize(text)).toBe(result));

// Old hyphens and spaces go before the new groups of four are made, so the 27 characters end in a
// group of three.
it('groups an IBAN', () => expect(formatIban('fr76-3000 6000 0112345678901 89')).toBe('FR76 3000 6000 0112 3456 7890 189'));

// The unit changes at exactly 1000 grams, and kilograms keep one decimal even when it is zero.
it.each([
  [0, undefined],
  [999, '999 g'],
  [1000, '1.0 kg'],
  [1500, '1.5 kg'],
])('shows %s grams as %s', (grams, text) => expect(formatWeight(grams)).toBe(text));

// A POI gets its name and kind in front only if its code has a label; the unknown code leaves the
// address alone. The spaces at the end of two labels belong to the expected result.
it('labels each search result with its kind', () => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const hit = (type: string, label: string, classificationsCode?: string) => ({
    type,
    label,
    poi: classificationsCode ? { name: 'Jules Verne', classificationsCode } : undefined,
    rawData: { name: label, embedded_type: type },
  });
  const hits = [
    hit('POI', '3 rue Haute', 'SCHOOL'),
    hit('POI', '5 rue Haute', 'UNHEARD_OF'),
    hit('stop_area', 'Mairie'),
    hit('Street', 'rue Haute'),
  ];
  // `transform` writes into `hits` and returns that same array, so the labels built above are gone
  // afterwards.
  const labels = TestBed.inject(PoisFormatPipe).transform(hits);
  expect(labels.map(({ label }) => label)).toEqual([
    'Jules Verne (École) - 3 rue Haute ',
    '5 rue Haute',
    'Arrêt Mairie ',
    'rue Haute',
  ]);
});

// The answers are functions so that the rejected promise arises during its own test. Created in
// the table, it would count as an unhandled rejection.
it.each([
  ['the street', async () => ({ addresses: [{ address: { streetName: 'Rue Haute' } }] }), 'Rue Haute'],
  ['no street where there is no address', async () => ({ addresses: [] }), 'NO_ADDRESS_FOUND'],
  ['no street without a network', () => Promise.reject(new Error('offline')), 'NO_ADDRESS_FOUND'],
])('finds %s at a position', async (_, answer, street) => {
  const reverse_address = vi.fn(answer);
  TestBed.configureTestingModule({ providers: [{ provide: GeocoderService, useValue: { reverse_address } }] });
  expect(await create(CoordsToAddressPipe).transform(null, [2.5, 48.1])).toBe(street);
  // The two numbers of the position must reach the geocoder in the order in which the pipe got
  // them.
  expect(reverse_address).toHaveBeenCalledWith(2.5, 48.1);
});
