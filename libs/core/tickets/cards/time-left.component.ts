import { Component, effect, input, output, signal, untracked } from '@angular/core';
import type { Time } from '@core/foundation/language/local-time';
import type { RuledTicket } from '@core/tickets/rules/ticket-rules';
import { getTicketInformation, TicketState } from '@core/tickets/rules/ticket-state';
import { RingComponent } from '@core/design/gauges/ring.component';
import { getSpanShare, getTicketShare } from './time-left';

const TIMER_SECONDS = 30;
const REMINDER_AT = 25;
const nowInSeconds = () => Math.trunc(Date.now() / 1000);

/**
 * A ring that fills as time passes: that of a ticket, of any other span ("generic"), or half a minute from its first showing
 * ("timer").
 */
@Component({
  selector: 'app-ds-time-left',
  imports: [RingComponent],
  template: `
    <app-ring
      [size]="size()"
      [stroke]="stroke()"
      [color]="color()"
      [colorDone]="type() === 'timer' ? 'var(--yd-white)' : colorDone()"
      [share]="share()"
    />
    @if (type() === 'timer') {
      <span>{{ secondsLeft() }}s</span>
    }
  `,
  styles: `
    :host {
      --ring-base: 0.5;
      display: inline-grid;
      place-items: center;
    }
    app-ring,
    span {
      grid-area: 1 / 1;
    }
  `,
})
export class DsTimeLeftComponent {
  readonly ticket = input<RuledTicket | null>();
  readonly type = input<'timer' | 'generic' | null>();
  /** Diameter in pixels. */
  readonly size = input.required<number>();
  readonly stroke = input(4);
  readonly color = input<string | null>();
  readonly colorDone = input('var(--yd-invalid)');
  readonly refreshData = input(false);
  /** Milliseconds between two updates, if `refreshData` is set. */
  readonly intervalTime = input(60_000);
  /** Start and end of a "generic" span. */
  readonly createdAt = input<Time>();
  readonly expiredAt = input<Time>();

  /** Emits five seconds after a "timer" has started. `callbackExpired` emits at its end. */
  readonly callbackReminder = output();
  readonly callbackExpired = output();

  private readonly timerEnd = nowInSeconds() + TIMER_SECONDS;
  protected readonly secondsLeft = signal(0);
  /** How much of the time has passed, from 0 to 1. Stays as it was if that can't be calculated. */
  protected readonly share = signal(0);

  constructor() {
    effect((onCleanup) => {
      const [periodMs, isRefreshed] = [this.intervalTime(), this.refreshData()];
      void [this.type(), this.ticket(), this.createdAt(), this.expiredAt()];
      const isOver = untracked(() => this.draw());
      if (isOver || !isRefreshed) return;
      const timer = setInterval(() => this.draw() && clearInterval(timer), periodMs);
      onCleanup(() => clearInterval(timer));
    });
  }

  /** Updates the ring. Returns true once the time is over, so that the updates end. */
  private draw(): boolean {
    const [type, ticket, from, until] = [this.type(), this.ticket(), this.createdAt(), this.expiredAt()];
    if (type === 'timer') return this.drawTimer();
    if (type === 'generic') {
      if (from && until) this.show(getSpanShare(from, until));
      return false;
    }
    if (!ticket) return false;
    this.show(getTicketShare(ticket));
    return getTicketInformation(ticket).state === TicketState.COMPLETED;
  }

  private drawTimer(): boolean {
    const left = Math.trunc(this.timerEnd - Date.now() / 1000);
    this.secondsLeft.set(left);
    this.share.set((TIMER_SECONDS - left) / TIMER_SECONDS);
    if (left === REMINDER_AT) this.callbackReminder.emit();
    if (left <= 0) this.callbackExpired.emit();
    return left <= 0;
  }

  private show(share?: number): void {
    if (share !== undefined) this.share.set(share);
  }
}
