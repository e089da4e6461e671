/** Whether the gateway has answered, if only with an error: the same request would get the same answer. */
export const isAnswer = (error: unknown): boolean => error instanceof Error && error.name === 'CombinedGraphQLErrors';

/**
 * What became of a change that failed.
 * - `refused`: the gateway said no.
 * - `unsent`: the change never left the phone, for example because a query before it failed.
 * - `lost`: there was no answer, and the change may still take place, even if it can't be found yet.
 *
 * After the first two, the passenger can safely make the change again.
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
  const isNo = Number(status) >= 400 && Number(status) < 500 && status !== 408; // 408: the request didn't arrive in time
  return isNo ? 'refused' : 'lost';
}

/** After this time, in milliseconds, an error may only mean that the gateway has given up on a slow server. */
const PATIENCE_OF_GATEWAYS_MS = 5000;
const late = new WeakSet<object>();

/** Marks the error of a request that was sent at `sentAt`, if a server may still be at work: `mayBeAtWork` then answers yes. */
export function markIfLate(error: unknown, sentAt: number): void {
  if (error instanceof Object && Date.now() - sentAt > PATIENCE_OF_GATEWAYS_MS) late.add(error);
}

/**
 * Whether a server may still be carrying out the change whose request failed with this error. That is so after a timeout, and after
 * errors that came late, since the gateway may have given up on a slow server. The change can then still take effect.
 */
export const mayBeAtWork = (error: unknown): boolean =>
  error instanceof Object && fateOf(error) !== 'unsent' && (late.has(error) || (error as Partial<Error>).name === 'TimeoutError');
