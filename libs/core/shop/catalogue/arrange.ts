import type { ProductCollection, ProductVariant } from './product';

/** By their places in the collection, in a copy. */
const inOrder = ({ productVariants }: ProductCollection): ProductVariant[] =>
  productVariants.items.toSorted((a, b) => (a.customFields?.position ?? 0) - (b.customFields?.position ?? 0));

export interface ProfileRules {
  matches: (variant: ProductVariant) => boolean;
  /** What a passenger's profiles don't match can't be bought. */
  isStrict: boolean;
}

/** Without rules nobody's profiles count; with them, what suits the passenger comes first. */
export function arrange(collection: ProductCollection, rules?: ProfileRules): ProductVariant[] {
  if (!rules) return inOrder(collection);
  const marked = inOrder(collection).map((variant) => {
    const matchUserProfile = rules.matches(variant);
    const isForEverybody = !variant.product.customFields?.profiles?.length;
    return { ...variant, matchUserProfile, ...(rules.isStrict && { canBuy: isForEverybody || matchUserProfile }) };
  });
  return [...marked.filter((one) => one.matchUserProfile), ...marked.filter((one) => !one.matchUserProfile)];
}
