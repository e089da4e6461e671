/** The gateway has answered, if only by an error: the same request would get the same answer. */
export const isAnswer = (error: unknown): boolean => error instanceof Error && error.name === 'CombinedGraphQLErrors';
