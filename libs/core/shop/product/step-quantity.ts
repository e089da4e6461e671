import { QuantityEnum } from '@core/design/cards/quantity-enum';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { USUAL_MAXIMUM } from '@core/shop/order/order';

type Fields = ProductVariant['product']['customFields'];

/** Returns the bounds of the quantity. It counts passengers if the product says so, otherwise units. */
export function boundsOf(fields: Fields): { min: number; max: number } {
  const { quantityAsPassengers, minPassengers, maxPassengers, maxQuantity } = fields ?? {};
  return {
    min: (quantityAsPassengers && minPassengers) || 1,
    max: (quantityAsPassengers ? maxPassengers : maxQuantity) || USUAL_MAXIMUM,
  };
}

/** Returns the quantity after one step, within what the product allows. */
export function stepQuantity(quantity: number, step: QuantityEnum, fields: Fields): number {
  const { quantityAsPassengers, minPassengers, maxPassengers, maxQuantity } = fields ?? {};
  const [least, most] = quantityAsPassengers ? [minPassengers ?? 1, maxPassengers ?? Infinity] : [1, Infinity];
  if (step === QuantityEnum.LESS) return quantity > 1 ? Math.max(quantity - 1, least) : quantity;
  return Math.min(quantity + 1, most, maxQuantity && maxQuantity > 0 ? maxQuantity : Infinity);
}
