import { asUnsent, fateOf } from '@core/api/is-answer';
import { catchError, defer, mergeMap, NEVER, Observable, race, throwError, timer } from 'rxjs';

const PAUSES_MS = [500, 1000, 2000, 4000];

/**
 * Has to be put around the request itself: what breaks before it has never left, and after it nobody knows whether it arrived.
 */
type Leave<T> = (request: Observable<T>) => Observable<T>;

interface Options {
  /** Ends everything, also the wait for a token or for the next try: nothing leaves later. */
  deadline?: AbortSignal;
  /** The gateway knows the request again: once more is still one change. */
  isRepeatable: boolean;
}

const statusOf = (error: unknown) => (error as { statusCode?: number } | undefined)?.statusCode;

/** No answer at all, or that of a proxy which didn't wait for one. */
const isUnanswered = (error: unknown) => [undefined, 502, 504].includes(statusOf(error));

/** Sends once; where that can do no harm, again until there is an answer. The error tells truly whether anything has left. */
export function sendUntilKnown<T>(send: (leave: Leave<T>) => Observable<T>, { deadline, isRepeatable }: Options): Observable<T> {
  let isOut = false;
  /** The error of the first try that may have arrived: no later try can tell that it didn't. */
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
