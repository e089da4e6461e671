import { computed, resource, type Signal, signal } from '@angular/core';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { inTime } from '@core/foundation/connectivity/in-time';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { TimeoutError } from 'rxjs';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import { GoneError } from './gone-error';

/**
 * `idle`: the question is undefined, for example because a visitor has nothing to be loaded. `gone`: the thing doesn't exist, or
 * the passenger has lost the right to it (`GoneError`).
 */
export type LoadingState = 'idle' | 'loading' | 'loaded' | 'failed' | 'gone';

/** Something from the backend, as `loaded` returns it. `<app-loaded [of]="…">` draws it in each of its states. */
export interface Loaded<T> {
  /** The last answer to the present question. It stays while the same question is asked again, and when that fails. */
  readonly value: Signal<T | undefined>;
  readonly state: Signal<LoadingState>;
  /** Whether the value answers the former question, while the new one is being asked (`keepsOld`). */
  readonly isOld: Signal<boolean>;
  /** Asks again after a failure, or for the next page, with the state "loading". Does nothing while a question is on its way. */
  more(): void;
  /**
   * Asks again without a word to the passenger: value and state stay until the answer comes. For use after a change, or after a
   * while. An answer that is on its way is dropped, since it may be older than the change.
   */
  refresh(): void;
  /** Like `refresh`, for a return to the page. Does nothing while the passenger waits for an answer: that one is new enough. */
  catchUp(): void;
}

export interface Changeable<T> {
  /**
   * Runs a change that the passenger makes, and shows the value that it returns, without asking the backend. That value is
   * dropped if the question has changed meanwhile, for example because another passenger has signed in. Wait for one change
   * before the next: both would start from the same value.
   */
  change(run: (standing: T | undefined) => Promise<T>): Promise<void>;
}

export interface Options<Question = unknown> {
  /**
   * Shows the former answer until the new one comes, as a search does with its rows. A function decides it for each two
   * questions.
   */
  keepsOld?: boolean | ((former: Question, current: Question) => boolean);
  /** How long to wait for further typing before the question is sent. Only applies while the former answer is still shown. */
  pauseMs?: number;
  limitMs?: number;
}

/** Compares by content, not by identity. */
export const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b);

/**
 * Loads what a screen shows. Calls `ask` with the question, and again whenever the question changes by its content. An answer to
 * a former question is dropped.
 *
 * - An undefined question isn't asked.
 * - For a passenger's own things, the question contains `thisPassenger()`: then the next passenger never sees them.
 * - `ask` has failed if it rejects, takes longer than `limitMs`, or resolves to null or undefined, as services do for what can't
 *   be had. The screen tells the failure, so `ask` shows no toast.
 * - After a failure the last answer to the same question stays. Only a `GoneError` removes it. The question is asked again when
 *   the phone has a connection again, and when the app returns to the screen.
 */
export function loaded<Question, T>(
  question: () => Question | undefined,
  ask: (question: Question, standing: T | undefined) => Promise<T | null | undefined>,
  { keepsOld = false, pauseMs, limitMs }: Options<Question> = {},
): Loaded<T> & Changeable<T> {
  const asked = computed(question, { equal: isSame });
  const turn = signal(0);
  const isQuiet = signal(false);
  const outcome = signal<{ question: Question; state: LoadingState } | undefined>(undefined);
  const standing = signal<{ question: Question; answer: T } | undefined>(undefined);
  const isFormer = computed(() => !isSame(standing()?.question, asked()));
  const isLike = (former: Question, current: Question) => (typeof keepsOld === 'function' ? keepsOld(former, current) : keepsOld);
  let lastAsked: Question | undefined;

  const source = resource({
    params: () => {
      const current = asked();
      return current === undefined ? undefined : { current, turn: turn() };
    },
    loader: async ({ params: { current }, abortSignal }) => {
      const former = lastAsked;
      lastAsked = current;
      const isTyped = pauseMs && former !== undefined && !isSame(former, current) && isLike(former, current);
      if (isTyped) await new Promise((resolve) => setTimeout(resolve, pauseMs));
      if (abortSignal.aborted) return;
      let isGone = false;
      const answer = await inTime(ask(current, isFormer() ? undefined : standing()?.answer), limitMs).catch((error: unknown) => {
        isGone = error instanceof GoneError;
        // The screen shows that an answer took too long. Any other error may be a fault of the app.
        if (!abortSignal.aborted && !isGone && !(error instanceof TimeoutError)) console.error(error);
      });
      if (abortSignal.aborted) return;
      const isThere = answer !== null && answer !== undefined;
      if (isThere) standing.set({ question: current, answer });
      else if (isGone) standing.set(undefined);
      outcome.set({ question: current, state: isThere ? 'loaded' : isGone ? 'gone' : 'failed' });
    },
  });
  const state = computed<LoadingState>(() => {
    const [current, last] = [asked(), outcome()];
    if (current === undefined) return 'idle';
    const isKnown = last && isSame(last.question, current) && (isQuiet() || !source.isLoading());
    return isKnown ? last.state : 'loading';
  });
  const value = computed(() => {
    const [former, current] = [standing(), asked()];
    if (!former || !isFormer()) return former?.answer;
    return current !== undefined && state() !== 'failed' && isLike(former.question, current) ? former.answer : undefined;
  });
  const askAgain = (isForNobody: boolean) => {
    isQuiet.set(isForNobody);
    turn.update((number) => number + 1);
  };
  const refresh = () => askAgain(state() !== 'loading');
  whenBackOnline(() => state() === 'failed' && askAgain(value() !== undefined));
  // Phones cut the connections of an app in the background: an answer that was on its way never comes.
  whenAppReturns(() => ['loading', 'failed'].includes(state()) && askAgain(value() !== undefined));
  return {
    value,
    state,
    isOld: computed(() => isFormer() && value() !== undefined),
    more: () => state() !== 'loading' && askAgain(false),
    refresh,
    catchUp: () => state() !== 'loading' && refresh(),
    change: async (run) => {
      const current = asked();
      const answer = await run(isFormer() ? undefined : standing()?.answer);
      if (current === undefined || !isSame(current, asked())) return;
      source.set(undefined); // an answer that is on its way doesn't know the change
      standing.set({ question: current, answer });
      outcome.set({ question: current, state: 'loaded' });
    },
  };
}

/** A page of a list, as the backend answered it. It may hold more than the rows, such as a balance. */
export interface Page<Row> {
  rows: Row[];
  hasMore: boolean;
}

/** A list that is loaded page by page. `value` holds the pages, `items` their rows. */
export interface Paged<Row, P extends Page<Row> = Page<Row>> extends Loaded<P[]> {
  /** The rows that `choose` returns, without duplicates. */
  readonly items: Signal<Row[]>;
  readonly hasMore: Signal<boolean>;
}

const idOf = (row: unknown) => (row as { id?: unknown } | null)?.id ?? row;

/**
 * Like `loaded`, for a list that comes page by page. `getPage` is given the number of the page, from 0; its rows can't be counted
 * instead, since some answers leave rows out. `choose` filters and sorts the rows. `<app-loaded>` asks for the next page until
 * the screen is full. `refresh` loads all pages again.
 */
export function paged<Question, Row, P extends Page<Row>>(
  question: () => Question | undefined,
  getPage: (page: number, question: Question, former: P | undefined) => Promise<(P & Page<Row>) | null | undefined>,
  choose: (rows: Row[]) => Row[] = (rows) => rows,
  options: Options<Question> = {},
): Paged<Row, P> & Changeable<P[]> {
  let isNext = false;
  /** Whether all loaded pages have to be asked for again. Stays true if the next page is wanted before that has ended. */
  let isStale = false;
  const pages = loaded<Question, P[]>(
    question,
    async (asked, standing = []) => {
      const answers = isStale ? [] : [...standing];
      const wanted = Math.max(standing.length + (isNext ? 1 : 0), 1);
      isNext = false;
      while (answers.length < wanted && answers.at(-1)?.hasMore !== false) {
        const page = await inTime(getPage(answers.length, asked, answers.at(-1)), options.limitMs);
        if (!page) return null;
        answers.push(page);
      }
      isStale = false;
      return answers;
    },
    { ...options, limitMs: Infinity },
  );
  const refresh = () => {
    isStale = true;
    pages.refresh();
  };
  const rows = computed(() => uniqueBy(pages.value()?.flatMap((page) => page.rows) ?? [], idOf));
  return {
    ...pages,
    items: computed(() => choose(rows())),
    hasMore: computed(() => !pages.isOld() && !!pages.value()?.at(-1)?.hasMore),
    more: () => {
      if (pages.state() === 'loading') return;
      isNext = !isStale || pages.state() !== 'failed';
      pages.more();
    },
    refresh,
    catchUp: () => pages.state() !== 'loading' && refresh(),
  };
}
