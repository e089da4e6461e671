import type { ProductCollection, ProductVariant } from './product';

/** Returns the collection's products in the order of their positions. */
const inOrder = ({ productVariants }: ProductCollection): ProductVariant[] =>
  productVariants.items.toSorted((a, b) => (a.customFields?.position ?? 0) - (b.customFields?.position ?? 0));

export interface ProfileRules {
  matches: (variant: ProductVariant) => boolean;
  /** Whether passengers can't buy products that are for other profiles. */
  isStrict: boolean;
}

/** Returns the collection's products in their order. With rules, those for the passenger's profiles come first. */
export function arrange(collection: ProductCollection, rules?: ProfileRules): ProductVariant[] {
  if (!rules) return inOrder(collection);
  const marked = inOrder(collection).map((variant) => {
    const matchUserProfile = rules.matches(variant);
    const isForEverybody = !variant.product.customFields?.profiles?.length;
    return { ...variant, matchUserProfile, ...(rules.isStrict && { canBuy: isForEverybody || matchUserProfile }) };
  });
  return [...marked.filter((one) => one.matchUserProfile), ...marked.filter((one) => !one.matchUserProfile)];
}
