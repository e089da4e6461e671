import type { Fare, ProductVariant } from '../schema.generated.ts';
import type { ProductRecord } from '../shops/product.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import { AUBRANE } from '../town/aubrane.ts';
import type { Spot } from '../town/ground.ts';
import { OSTREL } from '../town/ostrel.ts';
import { metresBetween } from '../town/shapes.ts';

/** Origin and destination of a fare that is valid everywhere. */
export const ALL = 'ALL';

/** Cents for each whole kilometre. */
const PER_KILOMETRE = 40;

/** The town in which a shop sells. The other networks run in Ostrel. */
export const townOf = ({ network }: ShopRecord) => (network === 'ydv2-aubrane' ? AUBRANE : OSTREL);

/** Places between which a shop has fares: the districts, and the centre where no district covers it. */
export function placesOf(shop: ShopRecord): Record<string, Spot> {
  const { middle, districts } = townOf(shop);
  const hasCentre = Object.values(districts).some((spot) => metresBetween(middle, spot) < 400);
  return hasCentre ? districts : { Centre: middle, ...districts };
}

/**
 * Whether a product is sold by fare. Passes that need a name or a birthday are left out: where the app shows fares, it doesn't
 * ask for these.
 */
const isOffered = ({ isByWay, isForEveryWay, customFields }: ProductRecord) =>
  isByWay || (isForEveryWay && !customFields?.additionalInfos);

/**
 * All variants, numbered across all product groups. The app sorts fares by `position` alone, which starts again in each group.
 */
function variantsOf({ sells, shelves }: ShopRecord): (ProductVariant & { isByWay: boolean })[] {
  const shelfOf = (id: string) => shelves.findIndex(({ productVariants }) => productVariants.items.some((one) => one.id === id));
  return sells.filter(isOffered).flatMap(({ variants, isByWay }) =>
    variants.map(({ customFields, ...variant }) => ({
      ...variant,
      isByWay,
      customFields: customFields && { ...customFields, position: 100 * shelfOf(variant.id) + (customFields.position ?? 0) },
    })),
  );
}

/** Fares between every two places, and of products that are valid everywhere. */
export function faresOf(shop: ShopRecord): Fare[] {
  const places = Object.entries(placesOf(shop));
  return variantsOf(shop).flatMap((productVariant) => {
    const { id, priceWithTax, isByWay } = productVariant;
    if (!isByWay) return [{ id, origin: ALL, destination: ALL, customPrice: priceWithTax, productVariant }];
    return places.flatMap(([origin, from]) =>
      places.map(([destination, to]) => ({
        id: `${id}:${origin}:${destination}`,
        origin,
        destination,
        customPrice: priceWithTax + PER_KILOMETRE * Math.floor(metresBetween(from, to) / 1000),
        productVariant,
      })),
    );
  });
}
