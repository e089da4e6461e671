/** The gateway has answered, if only by an error: the same request would get the same answer. */
export const isAnswer = (error: unknown): boolean => error instanceof Error && error.name === 'CombinedGraphQLErrors';

/**
 * What became of a change that failed. `refused`: the gateway said no. `unsent`: it never left the phone, as when
 * a question before it failed. Both are certain, and it can be made again. `lost`: nobody knows yet, and it may still take place; that it can't be found is no "no".
 */
export type Fate = 'refused' | 'unsent' | 'lost';

const neverLeft = new WeakSet<object>();

/** Marks the error of a change that ended before it left the phone: `fateOf` then answers `unsent`. */
export function asUnsent(cause: unknown): Error {
  const error = cause instanceof Error ? cause : new Error(String(cause));
  neverLeft.add(error);
  return error;
}

export function fateOf(error: unknown): Fate {
  if (isAnswer(error)) return 'refused';
  if (!(error instanceof Object)) return 'lost';
  if (neverLeft.has(error)) return 'unsent';
  const { statusCode, status = statusCode } = error as { status?: unknown; statusCode?: unknown };
  const isNo = Number(status) >= 400 && Number(status) < 500 && status !== 408; // 408: the server waited for it in vain
  return isNo ? 'refused' : 'lost';
}
