import type { TypePolicies } from '@apollo/client';

/** A network's lines and stops come page by page, without the network's id: each page joins the others instead of replacing them. */
export const CACHE_POLICIES: TypePolicies = { Network: { merge: true }, Navitia: { merge: true } };
