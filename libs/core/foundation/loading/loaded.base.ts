import { computed, resource, type Signal, signal } from '@angular/core';
import { inTime } from '@core/foundation/connectivity/in-time';
import { uniqueBy } from '@core/foundation/lists/list-operations';

/** `idle`: nothing is asked, as for a visitor who has nothing. */
export type LoadingState = 'idle' | 'loading' | 'loaded' | 'failed';

/** Something that comes from outside, and what is known of it. */
export interface Loaded<T> {
  /** What stands: also while the same is asked again, and when that fails. None until the first answer. */
  readonly value: Signal<T | undefined>;
  readonly state: Signal<LoadingState>;
  /** The value answers a former question; the new one's answer is on its way. */
  readonly isOld: Signal<boolean>;
  /** Asks for what is missing: again after a failure, or the next page. Nothing happens while something is on its way. */
  more(): void;
  /** Asks again from now on, as after a change: an answer already on its way no longer counts. */
  refresh(): void;
}

export interface Options {
  /** Keeps the former answer until the new one is there, as a search does with its rows. */
  keepsOld?: boolean;
  limitMs?: number;
}

const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b);

/**
 * Asks whenever the question changes by its content. An undefined question asks nothing; null and undefined are failures,
 * since services answer them when something can't be had.
 */
export function loaded<Question, T>(
  question: () => Question | undefined,
  ask: (question: Question, standing: T | undefined) => Promise<T | null | undefined>,
  { keepsOld = false, limitMs }: Options = {},
): Loaded<T> {
  const asked = computed(question, { equal: isSame });
  const turn = signal(0);
  const standing = signal<{ question: Question; answer: T } | undefined>(undefined);
  const isFormer = computed(() => !isSame(standing()?.question, asked()));
  const value = computed(() => (isFormer() && (!keepsOld || asked() === undefined) ? undefined : standing()?.answer));

  const source = resource({
    params: () => {
      const current = asked();
      return current === undefined ? undefined : { current, turn: turn() };
    },
    loader: async ({ params: { current }, abortSignal }) => {
      const answer = await inTime(ask(current, isFormer() ? undefined : standing()?.answer), limitMs).catch((error: unknown) => {
        if (!abortSignal.aborted) console.error(error);
        throw error;
      });
      if (answer === null || answer === undefined) throw new Error('There is no answer');
      if (!abortSignal.aborted) standing.set({ question: current, answer });
      return true;
    },
  });
  const state = computed<LoadingState>(() => {
    const status = source.status();
    if (status === 'idle' || status === 'loading') return status;
    return status === 'error' ? 'failed' : 'loaded';
  });
  const refresh = () => turn.update((number) => number + 1);
  return {
    value,
    state,
    isOld: computed(() => isFormer() && value() !== undefined),
    more: () => state() !== 'loading' && refresh(),
    refresh,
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
  options: Options = {},
): Paged<Row, P> {
  let isNext = false;
  const pages = loaded<Question, P[]>(
    question,
    async (asked, standing = []) => {
      const answers = isNext ? [...standing] : [];
      const wanted = isNext ? standing.length + 1 : Math.max(standing.length, 1);
      while (answers.length < wanted && answers.at(-1)?.hasMore !== false) {
        const page = await inTime(getPage(answers.length, asked, answers.at(-1)), options.limitMs);
        if (!page) return null;
        answers.push(page);
      }
      return answers;
    },
    { ...options, limitMs: Infinity },
  );
  const rows = computed(() => uniqueBy(pages.value()?.flatMap((page) => page.rows) ?? [], idOf));
  const ask = (isForNext: boolean) => {
    isNext = isForNext;
    pages.refresh();
  };
  return {
    ...pages,
    items: computed(() => choose(rows())),
    hasMore: computed(() => !pages.isOld() && !!pages.value()?.at(-1)?.hasMore),
    more: () => pages.state() !== 'loading' && ask(true),
    refresh: () => ask(false),
  };
}
