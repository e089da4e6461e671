/*
 * Lists a user's documents and adds new ones. Files are uploaded beforehand, and `addDocument`
 * refers to them by the names that the upload returned.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { signedIn } from '../context.ts';
import type { Resolvers } from '../schema.generated.ts';

export const documents: Resolvers = {
  User: {
    // Without `networks` all documents are listed, with an empty list none.
    documents: ({ documents }, { networks }) => documents.filter(({ network }) => networks?.includes(network) ?? true),
  },
  Mutation: {
    addDocument: (_, { input }, context) => {
      const account = signedIn(context);
      const { type, network, note = null } = input;
      // Looks up all files before anything is stored: one name that is unknown or belongs to
      // another user rejects the whole document.
      const files = input.files.map((name) => {
        const upload = context.state.uploads.find((one) => one.name === name && one.owner === account.id);
        if (!upload) throw new GraphQLError(`There is no upload ${name}`);
        return { filename: name, size: upload.content.length, extension: name.split('.').at(-1) ?? '' };
      });
      const now = new Date().toISOString();
      const config = { id: type, type };
      const dates = { createdAt: now, updatedAt: now, expirationDate: null };
      const document = { id: randomUUID(), type, config, network, note, files, status: 'NEW' as const, ...dates };
      account.documents.push(document);
      return document;
    },
  },
};
