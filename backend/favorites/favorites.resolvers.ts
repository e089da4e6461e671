/*
 * Lists a user's favourites by network and page, adds new ones, and deletes bookmarks of both
 * kinds by id. All changes are made on the account itself.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { self, signedIn } from '../context.ts';
import { cut } from '../page.ts';
import type { Resolvers } from '../schema.generated.ts';

export const favorites: Resolvers = {
  User: {
    favorites: ({ favorites }, asked) => {
      const { eq, in: among } = asked.search?.network ?? {};
      // Filters before `cut`, so that pages are made of matches only. An empty `in` list matches
      // nothing.
      const found = favorites.filter(({ network }) => (eq ?? network) === network && (among?.includes(network) ?? true));
      const { items, pagination } = cut(found, asked);
      return { favorites: items, pagination };
    },
  },
  Mutation: {
    createFavorite: (_, { input }, context) => {
      const { network, ptObject, value, userId } = input;
      const now = new Date().toISOString();
      const fullValue = input.fullValue ?? { value };
      const favorite = { id: randomUUID(), type: 'FAVORITE', network, ptObject, fullValue, createdAt: now, updatedAt: now };
      // `self` throws before the push, so a request for another user stores nothing.
      self(context, userId).favorites.push(favorite);
      return favorite;
    },
    /** Deletes a favourite or a followed line: both are bookmarks. */
    deleteBookmark: (_, { id }, context) => {
      const account = signedIn(context);
      const others = <T extends { id: string }>(bookmarks: T[]) => bookmarks.filter((bookmark) => bookmark.id !== id);
      const [favorites, followedLines] = [others(account.favorites), others(account.followedLines)];
      // Equal totals mean that nothing had this id. With three favourites and two followed lines,
      // a hit leaves four of five. The error comes before the account is touched.
      if (favorites.length + followedLines.length === account.favorites.length + account.followedLines.length)
        throw new GraphQLError(`There is no bookmark ${id}`);
      Object.assign(account, { favorites, followedLines });
      return true;
    },
  },
};
