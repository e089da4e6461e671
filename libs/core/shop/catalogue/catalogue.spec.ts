/*
 * Checks the rules that decide which products are on sale, which are limited to some passengers,
 * and in what order they are listed.
 */
import { arrange } from './arrange';
import { isForSome, isOnSale, type ProductCollection, type ProductVariant } from './product';

const [PAST, NOW, COMING] = ['2026-03-11T00:00:00Z', '2026-03-12T00:00:00Z', '2026-03-13T00:00:00Z'];

// The start belongs to the sale and the end doesn't: at `NOW`, a sale from `NOW` has begun and one
// until `NOW` is over. One missing date lifts both limits.
it.each([
  [PAST, COMING, true],
  [NOW, COMING, true],
  [PAST, NOW, false],
  [COMING, COMING, false],
  [COMING, null, true],
  [null, PAST, true],
])('sells on 12 March a product that is on sale from %s until %s: %s', (publicationDateFrom, publicationDateUntil, isSold) =>
  expect(isOnSale({ customFields: { publicationDateFrom, publicationDateUntil } }, Date.parse(NOW))).toBe(isSold),
);

// An age of 0 or -1 sets no limit, nor does an empty list of profiles.
it.each([
  [{ ageFrom: 0, ageUntil: -1, profiles: [] }, false],
  [{ ageUntil: 25 }, true],
  [{ profiles: ['young'] }, true],
  [null, false],
])('recognises products for certain passengers only: %j, %s', (fields, isLimited) => expect(isForSome(fields)).toBe(isLimited));

it('sorts products by their position, and those for the passenger’s profiles first', () => {
  // The missing position counts as 0, which puts "first" before position 1.
  const variants = [
    ['third', 3, []],
    ['first', null, []],
    ['second', 1, ['senior']],
    ['last', 9, ['young']],
  ] as const;
  const items = variants.map(([id, position, profiles]) => ({
    id,
    customFields: { position },
    product: { customFields: { profiles } },
  }));
  const collection = { productVariants: { items } } as unknown as ProductCollection;
  // Brackets mark the products that can't be bought.
  const ids = (list: ProductVariant[]) => list.map(({ id, canBuy }) => (canBuy === false ? `(${id})` : id));
  expect(ids(arrange(collection))).toEqual(['first', 'second', 'third', 'last']);
  const matches = ({ product }: ProductVariant) => !!product.customFields?.profiles?.includes('young');
  expect(ids(arrange(collection, { matches, isStrict: true }))).toEqual(['last', 'first', '(second)', 'third']);
});
