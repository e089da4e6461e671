import { asUnsent, fateOf } from '@core/api/is-answer';
import { catchError, defer, mergeMap, NEVER, Observable, race, throwError, timer } from 'rxjs';

const PAUSES_MS = [500, 1000, 2000, 4000];

/**
 * Wraps the request itself, apart from the wait for a token: an error before that means that nothing was sent, and after it
 * nobody knows whether the request arrived.
 */
type Leave<T> = (request: Observable<T>) => Observable<T>;

interface Options {
  /** Cancels the request, and also the wait for a token or for the next try: nothing is sent later. */
  deadline?: AbortSignal;
  /** Whether the gateway recognises a repeated request, and makes the change only once. */
  isRepeatable: boolean;
}

const statusOf = (error: unknown) => (error as { statusCode?: number } | undefined)?.statusCode;

/** Whether there was no answer, or only that of a proxy which gave up waiting for one. */
const isUnanswered = (error: unknown) => [undefined, 502, 504].includes(statusOf(error));

/**
 * Sends a request, and repeats it until there is an answer if that can't make the change twice. `fateOf` reads from the error
 * whether anything was sent.
 */
export function sendUntilKnown<T>(send: (leave: Leave<T>) => Observable<T>, { deadline, isRepeatable }: Options): Observable<T> {
  let isOut = false;
  /**
   * The error of the first try that may have arrived. It is the one to report, since no later try can tell that it didn't arrive.
   */
  let loss: unknown;

  const leave: Leave<T> = (request) =>
    defer(() => {
      const wasOffline = !navigator.onLine;
      isOut = true;
      return request.pipe(
        catchError((error: unknown) => {
          isOut = false;
          const isStillHere = wasOffline && !navigator.onLine && !statusOf(error);
          return throwError(() => (isStillHere ? asUnsent(error) : error));
        }),
      );
    });

  const attempt = ([pauseMs, ...pauses]: number[]): Observable<T> =>
    send(leave).pipe(
      catchError((error: unknown) => {
        if (!loss && fateOf(error) !== 'lost') return throwError(() => error);
        loss ??= error;
        if (!isRepeatable || !pauseMs || !isUnanswered(error)) return throwError(() => loss);
        return timer(pauseMs).pipe(mergeMap(() => attempt(pauses)));
      }),
    );

  const end = new Observable<never>((observer) => {
    const stop = () => observer.error(isOut || loss ? deadline?.reason : asUnsent(deadline?.reason));
    if (deadline?.aborted) return stop();
    deadline?.addEventListener('abort', stop, { once: true });
    return () => deadline?.removeEventListener('abort', stop);
  });
  return race(deadline ? end : NEVER, attempt(PAUSES_MS));
}
