import type { Resolvers } from '../schema.generated.ts';

export const communities: Resolvers = {
  User: {
    communities: ({ id }, asked, { state }) =>
      state.communities.filter(({ network, roles }) => network === asked.network && roles.some(({ user }) => user === id)),
  },
};
