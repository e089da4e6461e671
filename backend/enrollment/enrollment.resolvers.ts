import { signedIn } from '../context.ts';
import type { Resolvers } from '../schema.generated.ts';
import { findService } from '../users/users.resolvers.ts';

export const enrollment: Resolvers = {
  Mutation: {
    /** Stores nothing: nothing here reads the barcodes that the vendor's plugin signs with the phone's key. */
    enrollment: (_, { deviceId, deviceKeyExpiration, service }, context) => {
      const { id: user } = signedIn(context);
      return { enrollment: { user, deviceId, service: findService(context.state, service).id, validUntil: deviceKeyExpiration } };
    },
  },
};
