/*
 * Keeps contact messages in the state, each under a fresh random id, and returns the stored record
 * to the sender.
 */
import { randomUUID } from 'node:crypto';
import type { MessageContactCreateInput, Resolvers } from '../schema.generated.ts';

export type MessageRecord = MessageContactCreateInput & { id: string };

export const supports: Resolvers = {
  Mutation: {
    createContactMessage: (_, { input }, { state }) => {
      const message = { id: randomUUID(), ...input };
      state.messages.push(message);
      return message;
    },
  },
};
