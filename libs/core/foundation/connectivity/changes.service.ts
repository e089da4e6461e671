import { DOCUMENT, inject, Service, signal, untracked, type WritableSignal } from '@angular/core';
import { asUnsent, fateOf, type Fate } from '@core/api/is-answer';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { concatMap, first, firstValueFrom, fromEvent, map, merge, Subject, takeWhile, timer } from 'rxjs';
import { inTime } from './in-time';

/** The passenger waits for the first look. */
const PATIENCE_MS = 10_000;
/** So long after it a slow server may still get there. */
const [SOON_MS, LATER_MS, LAST_MS] = [5000, 15_000, 30_000];

export interface Change<Former = void> {
  /** Names the thing that is changed: another try at it ends the looks for this one. */
  what: string;
  /** Where something is added: what is there before, which would else pass for it. Without an answer nothing is sent. */
  note?(): Promise<Former>;
  /** Resolves to false for a no. What catches its errors itself answers what became of the change. */
  send: () => Promise<unknown>;
  /**
   * Whether the backend shows the change. There is none for what nobody can look up, as a mail. A look may finish a change that was
   * made by half, where that can fail too: an address is saved first, and then made the default one.
   */
  look?(former: Former): Promise<boolean>;
  /** Without one, a passenger who was told otherwise before still hears that it is done. */
  done?: Toast | ((isLate: boolean) => unknown);
  /** Follows a no at once, and silence as soon as the last look has found nothing. */
  failed: Toast | ((fate: Fate) => unknown);
  /** Of the toast for silence, where `failed` is none that has a priority. */
  priority?: number;
  /** When the account itself goes, `done` follows all the same. The look tells by the end of the session. */
  endsSession?: boolean;
  /** Its errors may carry what was typed, and aren't logged. */
  isSecret?: boolean;
}

interface Try extends Change<unknown> {
  /** Whether its passenger is still here, on the same network. */
  isOwn: () => boolean;
  /** An earlier try may still take place. */
  isAgain: boolean;
  /** Noted before the first one. */
  former: Promise<unknown>;
  /** The passenger has read a clear no: they may go on, though it may still take place. */
  isRefused: WritableSignal<boolean>;
}

/** `found`: it is done, but nobody has said yes. */
type Outcome = 'done' | 'found' | Fate;

/**
 * Makes what passengers change, and finds out what became of it when there is no clear yes: also after a no, for a gateway may give
 * up on a server that does the work all the same.
 */
@Service()
export class ChangesService {
  private readonly toaster = inject(ToasterService);
  private readonly tokens = inject(TokenStoreService);
  private readonly networks = inject(NetworkService);
  private readonly view = inject(DOCUMENT).defaultView ?? window;
  private readonly hints = new Subject<void>();
  /** The latest try at each thing, until it is known what became of it. */
  private readonly tries = signal<Record<string, Try>>({});

  /** Emits when the outcome of a change that got no clear answer has been found out: see `whenOutcomeKnown`. */
  readonly outcomes = new Subject<void>();

  /** Whether a change of this thing is on its way, or may still take place: also after the passenger was told that it failed. */
  readonly isUnderWay = (what: string): boolean => what in this.tries();
  readonly isAnyUnderWay = (): boolean => Object.keys(this.tries()).length > 0;

  /** Whether a change of this thing was sent and the passenger hasn't been told its outcome yet: meanwhile its row stays grey. */
  readonly isPending = (what: string): boolean => this.tries()[what]?.isRefused() === false;

  /**
   * To be called by code that finds a change made, of which the passenger may still read that it failed: it is looked for at
   * once, and told.
   */
  lookNow(): void {
    this.hints.next();
  }

  /** Whether it is done. The later looks keep nobody waiting: what they find follows by itself. */
  async make<Former = void>(change: Change<Former>): Promise<boolean> {
    return (await this.makeAll([change]))[0];
  }

  /** Several at once, told together. */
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
    // Without a note nothing of the earlier one was sent.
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
    // First of all: what follows may be another try.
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

  /** Until it is found. The last look is the first that has an answer when nothing more can come. */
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

  /** Undefined without an answer: in an empty list everything would be gone. */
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
    // With the priority of what was said before, it takes the place of that.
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
