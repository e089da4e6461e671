import { firstValueFrom, from, timeout } from 'rxjs';

/** Rejects when the answer takes longer: half a network accepts every question and answers none. */
export const inTime = <T>(answer: Promise<T>, limitMs = 20_000): Promise<T> =>
  limitMs === Infinity ? answer : firstValueFrom(from(answer).pipe(timeout(limitMs)));
