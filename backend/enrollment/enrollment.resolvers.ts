import { signedIn } from '../context.ts';
import type { Resolvers } from '../schema.generated.ts';
import { findService } from '../users/users.resolvers.ts';

export const enrollment: Resolvers = {
  Mutation: {
    /** Nothing is checked with the phone's key here: the codes are the vendor's. */
    enrollment: (_, { deviceId, deviceKeyExpiration, service }, context) => {
      const { id: user } = signedIn(context);
      return { enrollment: { user, deviceId, service: findService(context.state, service).id, validUntil: deviceKeyExpiration } };
    },
  },
};
