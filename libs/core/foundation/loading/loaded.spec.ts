/*
 * Tests `loaded` and `paged` against a server whose answers are given by hand, in whatever order a
 * test needs. A request goes out only after `TestBed.tick()` has run the resource's effect, so a
 * test changes a signal or calls a method, ticks, and then answers by number. Requests count from
 * 0 in the order of asking, including those whose answers are dropped. `answer` returns once the
 * result has passed through the loader, so `seen` can be read right after it.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { GoneError } from './gone-error';
import { loaded, type Loaded, paged, type Page } from './loaded.base';

const inContext = <T>(create: () => T): T => TestBed.runInInjectionContext(create);

/** Answers each request when the test says so. */
class Server<T> {
  readonly asked: unknown[] = [];
  /**
   * Entries stay after their answer, so an index remains the number of its request for the whole
   * test.
   */
  private readonly waiting: { resolve: (answer: T) => void; reject: (error: Error) => void }[] = [];
  readonly ask = (question: unknown) => {
    this.asked.push(question);
    return new Promise<T>((resolve, reject) => this.waiting.push({ resolve, reject }));
  };
  /** Answers the request with this number, counted from 0. */
  async answer(number: number, answer?: T, error = new Error('lost')): Promise<void> {
    // The loader starts asynchronously, and `paged` asks for a further page only after the one
    // before has come, so the request may not exist yet.
    await vi.waitFor(() => expect(this.waiting.length).toBeGreaterThan(number));
    // Only undefined rejects. Null is passed on as an answer, because `loaded` has to turn that
    // into a failure itself.
    if (answer === undefined) this.waiting[number].reject(error);
    else this.waiting[number].resolve(answer);
    // A timer runs after the pending promise callbacks, so by then the loader has set its signals.
    await new Promise((resolve) => setTimeout(resolve));
  }
}
const seen = <T>({ value, state }: Loaded<T>) => [state(), value()];

// `loaded` logs the rejections that these tests cause on purpose. `void` matters: Vitest would
// take the returned spy for a cleanup function and call it.
beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue());

describe('loaded', () => {
  it('sends no second request for an equal question, and ignores the late answer to a former one', async () => {
    const server = new Server<string>();
    const question = signal<{ id: string } | undefined>(undefined);
    const stop = inContext(() => loaded(question, server.ask));
    expect(seen(stop)).toEqual(['idle', undefined]);
    question.set({ id: 'a' });
    TestBed.tick();
    // A new object with the same content: `isSame` compares the JSON, so `asked` keeps its value
    // and the tick sends nothing.
    question.set({ id: 'a' });
    TestBed.tick();
    question.set({ id: 'b' });
    expect(seen(stop)).toEqual(['loading', undefined]);
    TestBed.tick();
    // The answers come in reverse. The change to 'b' has aborted request 0, so its late 'a' ends
    // at the check of `abortSignal` and doesn't overwrite 'b'.
    await server.answer(1, 'b');
    await server.answer(0, 'a');
    expect(seen(stop)).toEqual(['loaded', 'b']);
    expect(server.asked).toEqual([{ id: 'a' }, { id: 'b' }]);
  });

  it('keeps the former value during and after a failed refresh, but not for another question', async () => {
    const server = new Server<string>();
    const question = signal('a');
    const stop = inContext(() => loaded(question, server.ask));
    TestBed.tick();
    await server.answer(0, 'old');
    // From 'loaded' a refresh is quiet: `isQuiet` keeps the last outcome visible while the request
    // is on its way.
    stop.refresh();
    TestBed.tick();
    expect(seen(stop)).toEqual(['loaded', 'old']);
    await server.answer(1);
    expect(seen(stop)).toEqual(['failed', 'old']);
    stop.more();
    TestBed.tick();
    await server.answer(2, 'new');
    expect(seen(stop)).toEqual(['loaded', 'new']);
    question.set('b');
    // This holds before the tick: state and value are computed from the question, so 'new' is gone
    // before 'b' has even been sent.
    expect(seen(stop)).toEqual(['loading', undefined]);
    TestBed.tick();
    await server.answer(3, null as unknown as string); // services answer null for what can't be had
    expect(seen(stop)).toEqual(['failed', undefined]);
  });

  it('repeats a pending or failed request when the app is visible again', async () => {
    const server = new Server<string>();
    const stop = inContext(() => loaded(signal('a'), server.ask));
    const comeBack = () => {
      document.dispatchEvent(new Event('visibilitychange'));
      TestBed.tick();
    };
    TestBed.tick();
    // Request 0 is still pending, so the return aborts it and sends number 1. The failure of
    // number 0 therefore leaves the state at 'loading'.
    comeBack();
    await server.answer(0);
    expect(seen(stop)).toEqual(['loading', undefined]);
    await server.answer(1);
    expect(seen(stop)).toEqual(['failed', undefined]);
    comeBack();
    await server.answer(2, 'there');
    // In the state 'loaded' a return asks nothing, so there are still 3 requests.
    comeBack();
    expect([seen(stop), server.asked.length]).toEqual([['loaded', 'there'], 3]);
  });

  it('shows the value after a change instead of an answer from before it, unless the question has changed', async () => {
    const server = new Server<string>();
    const question = signal('a');
    const stop = inContext(() => loaded(question, server.ask));
    TestBed.tick();
    await server.answer(0, 'old');
    stop.refresh();
    TestBed.tick();
    // The change starts from 'old'. Setting the resource aborts request 1, otherwise 'from before'
    // would replace the changed value.
    await stop.change(async (standing) => `${standing} and new`);
    await server.answer(1, 'from before');
    expect(seen(stop)).toEqual(['loaded', 'old and new']);
    // The question becomes 'b' while the change runs. `change` compares it with the one it began
    // with, and stores nothing of 'late'.
    await stop.change(async () => {
      question.set('b');
      return 'late';
    });
    expect(seen(stop)).toEqual(['loading', undefined]);
  });

  it('shows nothing of a record that no longer exists, until it exists again', async () => {
    const server = new Server<string>();
    const community = inContext(() => loaded(() => 'a', server.ask));
    TestBed.tick();
    await server.answer(0, 'members');
    community.refresh();
    TestBed.tick();
    // `GoneError` clears the standing answer. After any other error 'members' would stay, with the
    // state 'failed'.
    await server.answer(1, undefined, new GoneError());
    expect(seen(community)).toEqual(['gone', undefined]);
    community.refresh();
    TestBed.tick();
    await server.answer(2, 'members');
    expect(seen(community)).toEqual(['loaded', 'members']);
  });

  it('repeats only failed requests when the connection returns', async () => {
    const server = new Server<string>();
    const [lost, there] = inContext(() => [loaded(() => 'lost', server.ask), loaded(() => 'there', server.ask)]);
    TestBed.tick();
    await server.answer(0);
    await server.answer(1, 'lines');
    window.dispatchEvent(new Event('online'));
    // The failed one has no value to keep on the screen, so it asks again visibly, with 'loading'
    // even before the tick.
    expect([lost.state(), there.state()]).toEqual(['loading', 'loaded']);
    TestBed.tick();
    await server.answer(2, 'stops');
    expect([seen(lost), server.asked]).toEqual([
      ['loaded', 'stops'],
      ['lost', 'there', 'lost'],
    ]);
  });

  // The promise never settles, so only the limit of 5 ms can end the wait.
  it('fails when a request takes longer than its limit', async () => {
    const stop = inContext(() =>
      loaded(
        () => 'a',
        () => new Promise<string>(() => undefined),
        { limitMs: 5 },
      ),
    );
    TestBed.tick();
    await vi.waitFor(() => expect(stop.state()).toBe('failed'));
  });
});

describe('paged', () => {
  const row = (id: number) => ({ id });
  const page = (ids: number[], hasMore = true): Page<{ id: number }> => ({ rows: ids.map(row), hasMore });
  // `server.asked` holds page numbers here, while `server.answer` counts requests. The two differ
  // as soon as a page is asked for twice.
  const create = (question = signal('all'), keepsOld = false) => {
    const server = new Server<Page<{ id: number }>>();
    const smallest = signal(0);
    const choose = (rows: { id: number }[]) => rows.filter(({ id }) => id >= smallest());
    const list = inContext(() => paged(question, (number) => server.ask(number), choose, { keepsOld }));
    const ids = () => list.items().map(({ id }) => id);
    TestBed.tick();
    return { server, list, ids, smallest };
  };

  it('loads one page after another, and shows each row once and only the chosen ones', async () => {
    const { server, list, ids, smallest } = create();
    await server.answer(0, page([1, 2]));
    list.more();
    // The first call has already made the state 'loading', so this one returns early and page 1 is
    // asked for once.
    list.more();
    TestBed.tick();
    // Row 2 is on both pages: `uniqueBy` compares the ids and makes [1, 2, 3] of [1, 2, 2, 3].
    await server.answer(1, page([2, 3], false));
    expect([ids(), list.hasMore(), server.asked]).toEqual([[1, 2, 3], false, [0, 1]]);
    // `choose` reads this signal, so `items` is computed again without a request.
    smallest.set(2);
    expect(ids()).toEqual([2, 3]);
  });

  it('shows refreshed pages only once all of them are loaded', async () => {
    const { server, list, ids } = create();
    await server.answer(0, page([1]));
    list.more();
    TestBed.tick();
    await server.answer(1, page([2]));
    // Two pages stand, so `wanted` is 2, and requests 2 and 3 ask for pages 0 and 1 again. The
    // loader hands over its new array only after both, hence the old rows in between.
    list.refresh();
    TestBed.tick();
    await server.answer(2, page([9]));
    expect(ids()).toEqual([1, 2]);
    await server.answer(3, page([1]));
    expect([ids(), server.asked]).toEqual([
      [9, 1],
      [0, 1, 0, 1],
    ]);
  });

  it('refreshes all pages although the next one is requested meanwhile', async () => {
    const { server, list, ids } = create();
    await server.answer(0, page([1]));
    list.refresh();
    TestBed.tick();
    // The quiet refresh leaves the state at 'loaded', so `more` isn't ignored, and its request
    // replaces that of the refresh. `isStale` is still true, so it starts from page 0 and wants 1
    // + 1 = 2 pages.
    list.more();
    TestBed.tick();
    // Row 8 answers the aborted refresh and is never shown. Requests 2 and 3 bring the pages that
    // count.
    await server.answer(1, page([8]));
    await server.answer(2, page([9]));
    await server.answer(3, page([10]));
    expect([ids(), server.asked]).toEqual([
      [9, 10],
      [0, 0, 0, 1],
    ]);
  });

  it('requests a failed page again, and keeps the former ones', async () => {
    const { server, list, ids } = create();
    await server.answer(0, page([1]));
    list.more();
    TestBed.tick();
    await server.answer(1);
    expect([list.state(), ids()]).toEqual(['failed', [1]]);
    // The failed request has used up `isNext`, so `more` sets it again. Page 0 still stands, so
    // only page 1 is repeated.
    list.more();
    TestBed.tick();
    await server.answer(2, page([2]));
    expect([ids(), server.asked]).toEqual([
      [1, 2],
      [0, 1, 1],
    ]);
  });

  it.each([
    [false, []],
    [true, [1]],
  ])('keeps the rows of the former search until the new ones are loaded: %s', async (keepsOld, shown) => {
    const search = signal('a');
    const { server, list, ids } = create(search, keepsOld);
    await server.answer(0, page([1]));
    search.set('b');
    // The former page says that more follow, but `hasMore` is false while its rows are old:
    // otherwise a list could ask for the next page of a search that is over.
    expect([ids(), list.isOld(), list.hasMore()]).toEqual([shown, keepsOld, false]);
    TestBed.tick();
    await server.answer(1, page([5]));
    expect([ids(), list.isOld()]).toEqual([[5], false]);
  });
});
