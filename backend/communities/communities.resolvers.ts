import type { Resolvers } from '../schema.generated.ts';

export const communities: Resolvers = {
  User: { communities: ({ communities }, asked) => communities.filter(({ network }) => network === asked.network) },
};
