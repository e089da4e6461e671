/** A page's address, and what it must be given. `PagesService` opens it, and reads what was given. */
export interface PageLink<State extends object, Param extends string = never> {
  /** As in the route table: "/account/communities/:id". */
  readonly address: string;
  /** Where to go instead when nothing was given. Without it the page can do without. */
  readonly otherwise?: string;
  /** For the compiler only. */
  readonly types?: [State, Param];
}

/** `pageLink<{ role: Role }, 'id'>('/account/communities/:id', '/account/communities')` */
export const pageLink = <State extends object, Param extends string = never>(
  address: string,
  otherwise?: string,
): PageLink<State, Param> => ({ address, otherwise });

/** The page of one record: `withParams(communityLink, { id })`. */
export const withParams = <State extends object, Param extends string>(
  { address, otherwise }: PageLink<State, Param>,
  params: Record<Param, string>,
): PageLink<State> => ({
  address: address.replace(/\/:(\w+)/g, (_, name: Param) => `/${encodeURIComponent(params[name])}`),
  otherwise,
});

/** Whether that page stands at the path, which may have parameters of its own. */
export function isAt({ address }: Pick<PageLink<object>, 'address'>, path: string): boolean {
  const [names, parts] = [address, path.split(/[?;]/)[0]].map((place) => place.split('/'));
  return names.length === parts.length && names.every((name, i) => name.startsWith(':') || name === parts[i]);
}
