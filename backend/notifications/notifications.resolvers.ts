/*
 * Answers a network's notifications, a user's inbox and followed lines, and the two mutations that
 * change them. Both message lists take the same path: findMessages selects, inOrder sorts by
 * display date, cut takes the page, and toNotification converts just the messages on that page.
 * The mutations put new arrays on the account, and the User resolvers read these arrays at the
 * next query.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { self, signedIn } from '../context.ts';
import { cut } from '../page.ts';
import type { Resolvers } from '../schema.generated.ts';
import { toText } from '../timetable/town-time.ts';
import { followedLine } from './followed-lines.ts';
import { findMessages, toNotification } from './messages.ts';

/** Sorts messages, which are stored with the newest first. */
const inOrder = <T>(messages: T[], order: string | null | undefined) => (order === 'ASC' ? messages.toReversed() : messages);

export const notifications: Resolvers = {
  Network: {
    notifications: ({ id }, asked, { control, address }) => {
      // The id stands after the spread, so a networkId in the search can't replace the network
      // being resolved.
      const found = inOrder(findMessages({ ...asked.search, networkId: id }), asked.sort?.displayStart);
      const { items, pagination } = cut(found, asked);
      return { notification: items.map((message) => toNotification(message, address, control.now())), pagination };
    },
  },
  User: {
    notifications: ({ readMessages }, asked, { control, address }) => {
      const found = inOrder(findMessages(asked.search ?? {}), asked.sort?.displayStart);
      const inbox = found.map((message) => ({ message, read: readMessages.includes(message.id) }));
      const order = asked.sort?.read;
      // The sort is stable: messages with the same read state keep the date order from above.
      // Unread counts as 0, so ASC puts unread messages first.
      const sorted = order ? inbox.toSorted((a, b) => (Number(a.read) - Number(b.read)) * (order === 'ASC' ? 1 : -1)) : inbox;
      const { items, pagination } = cut(sorted, asked);
      const notificationsInbox = items.map(({ message, read }) => ({
        notification: toNotification(message, address, control.now()),
        read,
      }));
      return { notificationsInbox, pagination };
    },
    infoTrafficSubscriptions: ({ followedLines }, { sort, search }) => {
      const { eq, in: among } = search?.network ?? {};
      // Without eq, a line is compared with its own network and passes. An empty "in" list,
      // however, lets nothing pass.
      const found = followedLines
        .filter(({ network }) => (eq ?? network) === network && (among?.includes(network) ?? true))
        .toSorted((a, b) => Date.parse(a.createdAt) - Date.parse(b.createdAt));
      return { infoTrafficSubscriptions: sort?.createdAt === 'DESC' ? found.toReversed() : found };
    },
  },
  Mutation: {
    readNotification: (_, { id, read }, context) => {
      const account = signedIn(context);
      // Without a draft argument, findMessages leaves out drafts, so a draft's id is refused here
      // too.
      if (!findMessages({}).some((message) => message.id === id)) throw new GraphQLError(`There is no notification ${id}`);
      const others = account.readMessages.filter((one) => one !== id);
      // A missing "read" means true. The id was taken out first, so marking a message twice
      // doesn't store it twice.
      account.readMessages = (read ?? true) ? [...others, id] : others;
      return true;
    },
    createInfoTrafficSubscription: (_, { input: { network, userId, value } }, context) => {
      const account = self(context, userId);
      const now = toText(context.control.now());
      const line = { ...followedLine(value), id: randomUUID(), network, createdAt: now, updatedAt: now };
      account.followedLines = [...account.followedLines, line];
      return line;
    },
  },
};
