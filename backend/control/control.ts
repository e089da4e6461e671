import { setTimeout as pause } from 'node:timers/promises';
import { describe, type LogEntry } from './log.ts';

interface Mail {
  to: string;
  /** Verifies the address or the number, lets choose a new password, or lets into a community. */
  kind: 'email' | 'phone' | 'password' | 'invitation';
  code: string;
  link?: string;
}

/** What the next requests of that name meet. */
export interface Next {
  name: string;
  times: number;
  /** The work is done at once, and its answer comes so much later. */
  delayMs: number;
  /** The work itself takes so long. The same change, sent again meanwhile, waits for it too. */
  workMs: number;
  /** The line breaks at once, or the answer is `error`, and the work is done all the same, after `workMs`. */
  isCut?: boolean;
  error?: string;
  /** The work is done, and the line breaks before the answer is there. */
  isLost?: boolean;
  status?: number;
}

const LIFETIMES = { access: 300, refresh: 30 * 24 * 3600 };

/** What tests ask of this backend: to see its requests and mails, and to have it fail. */
export class Control {
  log: LogEntry[] = [];
  outbox: Mail[] = [];
  /** Seconds; a refresh lifetime of 0 means no end. */
  lifetimes = LIFETIMES;
  down = false;
  /** Every answer comes so much later, as over a slow line. */
  delayMs = 0;
  /** How far this backend's timetable and news are ahead of the clock. Milliseconds. */
  ahead = 0;
  private pending: Next[] = [];
  private held?: { name?: string } & PromiseWithResolvers<void>;

  now(): number {
    return Date.now() + this.ahead;
  }

  /** Waits until the work may begin: never, when a reset comes first. */
  async begin(ms: number): Promise<void> {
    const { pending } = this;
    if (ms) await pause(ms, undefined, { ref: false });
    if (pending !== this.pending) await new Promise(() => undefined);
  }

  /** Answers of that name, or all of them, wait until they are let go. */
  hold(name?: string): void {
    this.held = { name, ...Promise.withResolvers<void>() };
  }

  letGo(): void {
    this.held?.resolve();
    this.held = undefined;
  }

  async untilLetGo(name: string): Promise<void> {
    if (this.held && (this.held.name ?? name) === name) await this.held.promise;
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
