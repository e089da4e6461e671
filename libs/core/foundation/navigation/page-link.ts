/**
 * A page's address, and the type of what it must be given. Stands in a file beside the page. `PagesService.open` opens the page,
 * which reads what it was given by `enter`.
 */
export interface PageLink<State extends object, Param extends string = never> {
  /** The path from the route table, such as "/account/communities/:id". */
  readonly address: string;
  /** The page that opens instead when nothing was given. Left out where the page needs nothing. */
  readonly otherwise?: string;
  /** Never set: carries the types for the compiler. */
  readonly types?: [State, Param];
}

/** Example: `pageLink<{ role: Role }, 'id'>('/account/communities/:id', '/account/communities')` */
export const pageLink = <State extends object, Param extends string = never>(
  address: string,
  otherwise?: string,
): PageLink<State, Param> => ({ address, otherwise });

/** Fills in the parameters of an address: `withParams(communityLink, { id })`. */
export const withParams = <State extends object, Param extends string>(
  { address, otherwise }: PageLink<State, Param>,
  params: Record<Param, string>,
): PageLink<State> => ({
  address: address.replace(/\/:(\w+)/g, (_, name: Param) => `/${encodeURIComponent(params[name])}`),
  otherwise,
});

/** Whether the path belongs to this page. It may have query parameters. */
export function isAt({ address }: Pick<PageLink<object>, 'address'>, path: string): boolean {
  const [names, parts] = [address, path.split(/[?;]/)[0]].map((place) => place.split('/'));
  return names.length === parts.length && names.every((name, i) => name.startsWith(':') || name === parts[i]);
}
