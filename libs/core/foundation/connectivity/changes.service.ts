import { DOCUMENT, inject, Service, signal, untracked, type WritableSignal } from '@angular/core';
import { asUnsent, fateOf, type Fate } from '@core/api/is-answer';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { concatMap, first, firstValueFrom, fromEvent, map, merge, Subject, takeWhile, timer } from 'rxjs';
import { inTime } from './in-time';

/** Limit for each call of `look`: the passenger waits for the first one. */
const PATIENCE_MS = 10_000;
/**
 * When `look` is called again, since a slow server may still carry out the change. The last call is repeated until it gets an
 * answer.
 */
const [SOON_MS, LATER_MS, LAST_MS] = [5000, 15_000, 30_000];

export interface Change<Former = void> {
  /**
   * Names the thing that is changed, such as "budget alert". After a new change of the same thing, `look` is no longer called for
   * the earlier one.
   */
  what: string;
  /**
   * Where something is added: reads what is there before, so that `look` can tell the new from the old. If it fails, nothing is
   * sent.
   */
  note?(): Promise<Former>;
  /** Sends the change. Resolves to false if it was refused; a method that catches its own errors resolves to a `Fate`. */
  send: () => Promise<unknown>;
  /**
   * Asks the backend whether it shows the change. Left out where that can't be found out, for example for an e-mail. May also
   * carry out the second step of a change that needs two: an address is saved first, and then made the default one.
   */
  look?(former: Former): Promise<boolean>;
  /** Tells the passenger that the change is made. If left out, they are told only if an earlier message said something else. */
  done?: Toast | ((isLate: boolean) => unknown);
  /**
   * Tells the passenger that the change has failed: at once if it was refused or never sent. After a lost answer, only when the
   * last call of `look` has found nothing.
   */
  failed: Toast | ((fate: Fate) => unknown);
  /**
   * Priority of the toast that says that the outcome isn't known yet, where `failed` is a function. Otherwise that toast has the
   * priority of `failed`.
   */
  priority?: number;
  /** For the deletion of the account: the outcome is told although its passenger is no longer signed in. */
  endsSession?: boolean;
  /** Keeps the errors of `send` out of the log: they may contain what the passenger has typed. */
  isSecret?: boolean;
}

interface Try extends Change<unknown> {
  /** Whether the passenger who made the change is still signed in, on the same network. */
  isOwn: () => boolean;
  /** Whether an earlier change of the same thing has no known outcome, and may still take place. */
  isAgain: boolean;
  /** The answer of `note`, from before the first try. */
  former: Promise<unknown>;
  /** Whether the passenger was told that the change was refused. They may go on, though the change may still take place. */
  isRefused: WritableSignal<boolean>;
}

/** `found`: the request failed or got no answer, but the backend shows the change. */
type Outcome = 'done' | 'found' | Fate;

/**
 * Sends what passengers change, and tells them the outcome. If the answer isn't a clear yes, `look` asks the backend whether it
 * shows the change: at once, and again for half a minute. This also happens after a refusal, because a gateway may give up on a
 * server that carries out the change all the same.
 *
 * Screens neither wait for a late outcome nor tell it. Lists that show the thing use `whenOutcomeKnown` to load again. A row that
 * is being removed stays in its place, grey (`is-leaving`), while `isPending`: otherwise the next row would move under the
 * passenger's finger.
 */
@Service()
export class ChangesService {
  private readonly toaster = inject(ToasterService);
  private readonly tokens = inject(TokenStoreService);
  private readonly networks = inject(NetworkService);
  private readonly view = inject(DOCUMENT).defaultView ?? window;
  private readonly hints = new Subject<void>();
  /** The latest change of each thing, by `what`, until its outcome is known. */
  private readonly tries = signal<Record<string, Try>>({});

  /** Emits when a change that got no clear answer turns out to be made, or not. Views use `whenOutcomeKnown`. */
  readonly outcomes = new Subject<void>();

  /** Whether a change of this thing is on its way or may still take place, even if the passenger was told that it failed. */
  readonly isUnderWay = (what: string): boolean => what in this.tries();
  readonly isAnyUnderWay = (): boolean => Object.keys(this.tries()).length > 0;

  /**
   * Whether a change of this thing is on its way or its outcome isn't known. False once the passenger was told that it was
   * refused.
   */
  readonly isPending = (what: string): boolean => this.tries()[what]?.isRefused() === false;

  /**
   * Calls `look` at once for all changes without a known outcome. To be used when an answer from elsewhere shows such a change as
   * made: the passenger may have read that it failed.
   */
  lookNow(): void {
    this.hints.next();
  }

  /**
   * Sends a change and returns whether it is made. If the first call of `look` doesn't tell, returns false, and `done` or
   * `failed` tells the outcome later.
   */
  async make<Former = void>(change: Change<Former>): Promise<boolean> {
    return (await this.makeAll([change]))[0];
  }

  /** Sends several changes at once, and tells their outcomes when all of them have been answered. */
  async makeAll<Former = void>(changes: Change<Former>[]): Promise<boolean[]> {
    const tries = changes.map((change) => this.begin(change));
    const outcomes = await Promise.all(tries.map((one) => this.send(one)));
    return Promise.all(tries.map((one, index) => this.follow(one, outcomes[index])));
  }

  private begin(change: Change<unknown>): Try {
    const { what, endsSession } = change;
    const [isSameUser, networkId] = [this.tokens.followWriter(), this.findNetwork()];
    const isOwn = () => !!endsSession || (isSameUser() && this.findNetwork() === networkId);
    const earlier = untracked(this.tries)[what];
    const note = () => Promise.resolve(change.note?.());
    // If the earlier `note` failed, its change was never sent, so the `note` of the new change is as good.
    const former = earlier ? earlier.former.catch(note) : note();
    const one = { ...change, isOwn, isAgain: !!earlier, former, isRefused: signal(false) };
    this.tries.update((all) => ({ ...all, [what]: one }));
    return one;
  }

  private async send(one: Try): Promise<Outcome> {
    const outcome = await this.leave(one).then(
      (answer) => (answer === false ? 'refused' : isFate(answer) ? answer : 'done'),
      (error: unknown) => {
        if (!one.isSecret) console.error(error);
        return fateOf(error);
      },
    );
    if (outcome === 'done' || (outcome === 'unsent' && !one.isAgain)) return outcome;
    if (one.isOwn() && (await this.find(one))) return 'found';
    return outcome;
  }

  private async leave({ former, send }: Try): Promise<unknown> {
    await former.catch((error: unknown) => {
      throw asUnsent(error);
    });
    return send();
  }

  private async follow(one: Try, outcome: Outcome): Promise<boolean> {
    const isDone = outcome === 'done' || outcome === 'found';
    const mayCome = one.look && !isDone && (outcome !== 'unsent' || one.isAgain);
    // Before the outcome is told: `failed` may start another change of the same thing.
    if (mayCome) this.lookOn(one, outcome).catch((error: unknown) => console.error(error));
    else this.end(one);
    one.isRefused.set(outcome === 'refused');
    if (!one.isOwn()) return false;
    const unknown = { content: 'errors.unknownOutcome', time: 8000, priority: urgencyOf(one) } satisfies Toast;
    if (outcome === 'lost') this.toaster.enabled(unknown);
    else await (isDone ? this.finish(one) : this.fail(one, outcome));
    if (outcome === 'found') this.outcomes.next();
    return isDone;
  }

  /** Calls `look` until the backend shows the change, or until the last call is answered without it. */
  private async lookOn(one: Try, outcome: Fate): Promise<void> {
    const early = merge(timer(SOON_MS), timer(LATER_MS), fromEvent(this.view, 'online'), this.hints).pipe(map(() => false));
    const last = timer(LAST_MS, LAST_MS).pipe(map(() => true));
    const looks = merge(early, last).pipe(
      takeWhile(() => this.isLatest(one)),
      concatMap(async (isLast) => ({ isLast, isFound: await this.find(one) })),
      first(({ isLast, isFound }) => isFound || (isLast && isFound === false), null),
    );
    const end = await firstValueFrom(looks);
    const isLatest = this.isLatest(one);
    this.end(one);
    if (!end || !isLatest) return;
    if (end.isFound) await this.finish(one, true);
    else if (outcome === 'lost') await this.fail(one, outcome);
    this.outcomes.next();
  }

  /** Whether the backend shows the change. Undefined if `look` fails: that says nothing about the change. */
  private async find(one: Try): Promise<boolean | undefined> {
    try {
      return await (one.look && inTime(one.look(await one.former), PATIENCE_MS));
    } catch {
      return undefined;
    }
  }

  private async finish(one: Try, isLate = false): Promise<void> {
    const { done = isLate ? { content: 'errors.doneAfterAll' } : undefined } = one;
    if (typeof done === 'function') await done(isLate);
    // With the same priority, this toast replaces the one that told another outcome.
    else if (done) this.toaster.enabled(isLate || one.isAgain ? { ...done, priority: urgencyOf(one) ?? done.priority } : done);
  }

  private async fail({ failed }: Try, fate: Fate): Promise<void> {
    if (typeof failed === 'function') await failed(fate);
    else this.toaster.enabled(failed);
  }

  private end(one: Try): void {
    this.tries.update(({ [one.what]: latest, ...others }) =>
      latest && latest !== one ? { ...others, [one.what]: latest } : others,
    );
  }

  private isLatest(one: Try): boolean {
    return one.isOwn() && this.tries()[one.what] === one;
  }

  private findNetwork(): string | undefined {
    return untracked(this.networks.current)?.id;
  }
}

const isFate = (answer: unknown): answer is Fate => ['refused', 'unsent', 'lost'].some((fate) => fate === answer);
const urgencyOf = ({ failed, priority }: Try) => (typeof failed === 'function' ? priority : failed.priority);
