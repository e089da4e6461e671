import type { Fare } from '../schema.generated.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import { AUBRANE } from '../town/aubrane.ts';
import type { Spot } from '../town/ground.ts';
import { OSTREL } from '../town/ostrel.ts';
import { metresBetween } from '../town/shapes.ts';

/** Stands for every place. */
export const ALL = 'ALL';

/** Minor units for each whole kilometre. */
const PER_KILOMETRE = 40;

/** Ostrel's neighbours ride on its lines. */
export const townOf = ({ network }: ShopRecord) => (network === 'ydv2-aubrane' ? AUBRANE : OSTREL);

/** The districts, and the middle where none of them has it. */
export function placesOf(shop: ShopRecord): Record<string, Spot> {
  const { middle, districts } = townOf(shop);
  const hasCentre = Object.values(districts).some((spot) => metresBetween(middle, spot) < 400);
  return hasCentre ? districts : { Centre: middle, ...districts };
}

/** What each product that is priced by its way costs between two places of the town. */
export function faresOf(shop: ShopRecord): Fare[] {
  const places = Object.entries(placesOf(shop));
  const variants = shop.sells.filter(({ isByWay }) => isByWay).flatMap((product) => product.variants);
  return places.flatMap(([origin, from]) =>
    places.flatMap(([destination, to]) =>
      variants.map((productVariant) => ({
        id: `${productVariant.id}:${origin}:${destination}`,
        origin,
        destination,
        customPrice: productVariant.priceWithTax + PER_KILOMETRE * Math.floor(metresBetween(from, to) / 1000),
        productVariant,
      })),
    ),
  );
}
