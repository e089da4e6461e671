import type { TypePolicies } from '@apollo/client';

/**
 * A network's lines and stops are loaded page by page, and the answers lack the network's id. Merging joins them in the cache; by
 * default, each page would replace the one before.
 */
export const CACHE_POLICIES: TypePolicies = { Network: { merge: true }, Navitia: { merge: true } };
