/**
 * Builds the fixed answers for subscriptions, fares and tickets. `fare` and `PRODUCT_VARIANTS`
 * both go through `variant`, so the ticket has the same id and names in a fare as in the shop.
 */
const service = (id: string, name: string) => ({ id, state: 'ENABLED', service: { id: name } });

export const SERVICE_SUBSCRIPTIONS = {
  me: {
    serviceSubscriptions: [
      service('fixture-4b1e-9d0c', 'conduent:brisca'),
      service('0f5a2c1e-7b39-4c62-9c44-1d5a7be0a111', 'conduent:transport'),
      service('6d2e8f70-21c5-4c8e-8a0b-93b1f4d7c222', 'conduent:karos'),
      service('a90b3d4c-5e6f-4a1b-b2c3-d4e5f6a7b333', 'aubrane:vosca'),
      service('c1d2e3f4-a5b6-4c7d-8e9f-0a1b2c3d4444', 'aubrane:orbility'),
    ],
  },
};

export const REQUEST_ID = { requestId: 'mock-request-0001' };

const NAMES = { fr: 'ticket unitaire mock', en: 'unitary ticket mock' };
/**
 * Gives one translation per entry of `NAMES`, numbered from 1: `fr` gets id `1`, `en` gets `2`.
 * `dates` is spread into each; without it the translations have no date fields.
 */
const translate = (dates: object) =>
  Object.entries(NAMES).map(([languageCode, name], index) => ({ id: `${index + 1}`, languageCode, name, ...dates }));
const variant = (dates: object = {}) => ({ id: '1111', name: NAMES.fr, translations: translate(dates) });

const fare = (sectionId: string, amount: number) => ({
  sectionIds: [sectionId],
  productVariant: variant({ createdAt: '', updatedAt: '' }),
  amount,
  currencyCode: 'EUR',
});

/** Both fares are sold as the same ticket. */
export const FARES = { fares: [fare('1111', 100), fare('2222', 200)] };

export const PRODUCT_VARIANTS = { shop: { productVariants: { items: [variant()] } } };
