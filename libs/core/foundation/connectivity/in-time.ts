import { firstValueFrom, from, timeout, TimeoutError } from 'rxjs';

const LIMIT_MS = 20_000;
/**
 * Limit for a change. It is longer than the one for a question: a change that is given up too early may still take place, and its
 * outcome would be unknown.
 */
export const CHANGE_MS = 45_000;
/**
 * How long a server may go on working on a change that gets no answer, in milliseconds from its sending. Until then, a list
 * without the change doesn't prove that it won't be made.
 */
export const WORK_MS = 10_000;
/**
 * Like `WORK_MS`, but counted from the errors or the broken connection with which the request has ended. Shorter, because the
 * passenger is waiting: they are boarding, or want the ticket that they have paid for.
 */
export const ENDED_WORK_MS = 2000;

/** Rejects if the answer takes longer than the limit. On a weak connection a request may hang without an answer or an error. */
export const inTime = <T>(answer: Promise<T>, limitMs = LIMIT_MS): Promise<T> =>
  limitMs === Infinity ? answer : firstValueFrom(from(answer).pipe(timeout(limitMs)));

/** Runs work that can be cancelled, and aborts its `deadline` when the time is over. The work has to reject then by itself. */
export async function endInTime<T>(work: (deadline: AbortSignal) => Promise<T>, limitMs = LIMIT_MS): Promise<T> {
  const end = new AbortController();
  const timer = setTimeout(() => end.abort(new TimeoutError()), limitMs);
  try {
    return await work(end.signal);
  } finally {
    clearTimeout(timer);
  }
}

/** Rejects when the deadline of `endInTime` has passed, for a promise that can't be cancelled. */
export const until = <T>(deadline: AbortSignal, answer: Promise<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    const end = () => reject(deadline.reason as Error);
    if (deadline.aborted) end();
    deadline.addEventListener('abort', end, { once: true });
    void answer.then(resolve, reject).finally(() => deadline.removeEventListener('abort', end));
  });
