import { setTimeout as pause } from 'node:timers/promises';
import { describe, type LogEntry } from './log.ts';

interface Mail {
  to: string;
  /**
   * What the code in the e-mail or SMS is for: to verify an address or a number, to choose a new password, or to join a
   * community.
   */
  kind: 'email' | 'phone' | 'password' | 'invitation';
  code: string;
  link?: string;
}

/** A fault ordered for the next requests with a given name. */
export interface Next {
  name: string;
  times: number;
  /** The work is done at once, and the answer is sent this much later. */
  delayMs: number;
  /** Duration of the work itself. The same change, sent again meanwhile, waits for it too. */
  workMs: number;
  /** The connection breaks at once, or the answer is `error`. The work is done nevertheless, after `workMs`. */
  isCut?: boolean;
  error?: string;
  /** The connection breaks after the work and before the answer. */
  isLost?: boolean;
  status?: number;
}

const LIFETIMES = { access: 300, refresh: 30 * 24 * 3600 };

/** What tests can see and order: the log of requests, the outbox, faults, and the clock. */
export class Control {
  log: LogEntry[] = [];
  outbox: Mail[] = [];
  /** Lifetimes of tokens in seconds. A refresh lifetime of 0 means that the token doesn't expire. */
  lifetimes = LIFETIMES;
  down = false;
  /** Delay of every answer, to imitate a slow connection. */
  delayMs = 0;
  /** Milliseconds by which timetable and news are ahead of the clock. */
  ahead = 0;
  private pending: Next[] = [];
  private held?: { name?: string; answers: number } & PromiseWithResolvers<void>;

  now(): number {
    return Date.now() + this.ahead;
  }

  /** Waits until the work may begin. After a reset it never begins. */
  async begin(ms: number): Promise<void> {
    const { pending } = this;
    if (ms) await pause(ms, undefined, { ref: false });
    if (pending !== this.pending) await new Promise(() => undefined);
  }

  /** Holds back the answers to an operation, or all answers, until `letGo`. */
  hold(name?: string): void {
    this.held = { name, answers: 0, ...Promise.withResolvers<void>() };
  }

  /** Sends the answers that are held back. Returns false if there are none: the next one is then still held back. */
  letGo(): boolean {
    if (!this.held?.answers) return false;
    this.held.resolve();
    this.held = undefined;
    return true;
  }

  async untilLetGo(name: string): Promise<void> {
    if (!this.held || (this.held.name ?? name) !== name) return;
    this.held.answers++;
    await this.held.promise;
  }

  reset(): void {
    this.letGo();
    Object.assign(this, new Control());
  }

  async write(request: Request): Promise<LogEntry> {
    const entry = await describe(request);
    this.log.push(entry);
    return entry;
  }

  expect(next: Partial<Next> & { name: string }): void {
    this.pending.push({ times: 1, delayMs: 0, workMs: 0, ...next });
  }

  take(name: string): Next | undefined {
    const next = this.pending.find((one) => one.name === name);
    if (next && --next.times < 1) this.pending.splice(this.pending.indexOf(next), 1);
    return next;
  }
}
