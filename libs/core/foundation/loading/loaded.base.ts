import { computed, resource, type Signal, signal } from '@angular/core';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { inTime } from '@core/foundation/connectivity/in-time';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { TimeoutError } from 'rxjs';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import { GoneError } from './gone-error';

/**
 * `idle`: nothing is asked, as for a visitor, for whom there is nothing. `gone`: the answer says that it isn't there
 * (`GoneError`).
 */
export type LoadingState = 'idle' | 'loading' | 'loaded' | 'failed' | 'gone';

/** Something that comes from outside, and what is known of it. */
export interface Loaded<T> {
  /** What stands: also while the same is asked again, and when that fails. None until the first answer. */
  readonly value: Signal<T | undefined>;
  readonly state: Signal<LoadingState>;
  /** The value answers a former question; the new one's answer is on its way. */
  readonly isOld: Signal<boolean>;
  /** Asks for what is missing: again after a failure, or the next page. Nothing happens while something is on its way. */
  more(): void;
  /**
   * Asks again from now on, as after a change or after a while: an answer already on its way no longer counts. Nobody waits
   * for it, so the state stays until something comes of it.
   */
  refresh(): void;
  /** `refresh` for a return to the page: an answer that the screen still waits for is new enough. */
  catchUp(): void;
}

export interface Changeable<T> {
  /**
   * Carries out a change of the passenger's own, and shows what it leads to without asking again; not when something else is
   * asked for by then, as by the next passenger. One at a time.
   */
  change(run: (standing: T | undefined) => Promise<T>): Promise<void>;
}

export interface Options<Question = unknown> {
  /** Keeps the former answer while the new one is on its way, as a search does with its rows; perhaps only for some questions. */
  keepsOld?: boolean | ((former: Question, current: Question) => boolean);
  /** Waits so long before it asks, when the answer of the question before is still shown: a text is being typed. */
  pauseMs?: number;
  limitMs?: number;
}

/** By content. */
export const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b);

/**
 * Asks whenever the question changes by its content. An undefined question asks nothing; null and undefined are failures,
 * since services answer them when something can't be had. What has failed is asked for again once the phone has a connection, or
 * comes out of the pocket.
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
        // The screen tells when an answer got lost; anything else may be a mistake of ours.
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
  // What was on its way as the phone went into the pocket got lost there.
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
      source.set(undefined); // an answer on its way is from before
      standing.set({ question: current, answer });
      outcome.set({ question: current, state: 'loaded' });
    },
  };
}

/** A page as it came: its rows, whether more follow, and whatever else it tells, such as a balance. */
export interface Page<Row> {
  rows: Row[];
  hasMore: boolean;
}

/** A list that grows by pages; `value` has them as they came. */
export interface Paged<Row, P extends Page<Row> = Page<Row>> extends Loaded<P[]> {
  /** The wanted rows, each once. */
  readonly items: Signal<Row[]>;
  readonly hasMore: Signal<boolean>;
}

const idOf = (row: unknown) => (row as { id?: unknown } | null)?.id ?? row;

/**
 * Pages are counted, since some answers arrive thinned out: `getPage(0)` is the first one. `choose` leaves out and sorts
 * rows; `<app-loaded>` asks for more pages until the screen is full. To refresh brings all pages up to date.
 */
export function paged<Question, Row, P extends Page<Row>>(
  question: () => Question | undefined,
  getPage: (page: number, question: Question, former: P | undefined) => Promise<(P & Page<Row>) | null | undefined>,
  choose: (rows: Row[]) => Row[] = (rows) => rows,
  options: Options<Question> = {},
): Paged<Row, P> & Changeable<P[]> {
  let isNext = false;
  /** What stands is to be brought up to date, also when the next page is wanted before that has ended. */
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
