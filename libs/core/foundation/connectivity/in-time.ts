import { firstValueFrom, from, timeout, TimeoutError } from 'rxjs';

const LIMIT_MS = 20_000;
/** A change may take longer than a question: given up too early, it may still take place, and nobody would know. */
export const CHANGE_MS = 45_000;

/** Rejects when the answer takes longer: half a network accepts every question and answers none. */
export const inTime = <T>(answer: Promise<T>, limitMs = LIMIT_MS): Promise<T> =>
  limitMs === Infinity ? answer : firstValueFrom(from(answer).pipe(timeout(limitMs)));

/** For work that can be ended: it is told when its time is over, and then ends by itself, whatever it waits for. */
export async function endInTime<T>(work: (deadline: AbortSignal) => Promise<T>, limitMs = LIMIT_MS): Promise<T> {
  const end = new AbortController();
  const timer = setTimeout(() => end.abort(new TimeoutError()), limitMs);
  try {
    return await work(end.signal);
  } finally {
    clearTimeout(timer);
  }
}

/** Rejects as soon as the time is over, for what can't be ended itself. */
export const until = <T>(deadline: AbortSignal, answer: Promise<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    const end = () => reject(deadline.reason as Error);
    if (deadline.aborted) end();
    deadline.addEventListener('abort', end, { once: true });
    void answer.then(resolve, reject).finally(() => deadline.removeEventListener('abort', end));
  });
