import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { DateTime } from 'luxon';
import { RingComponent } from './ring.component';

export interface TimedDeparture {
  departureDateTime: string | Date | DateTime;
  sections?: readonly unknown[] | null;
}

const MINUTE_MS = 60_000;

/** Returns the time when the ring is full: the departure, or a minute later for a journey with a single section. */
const getTargetMs = ({ departureDateTime: time, sections }: TimedDeparture): number => {
  const targetMs = typeof time === 'string' ? DateTime.fromISO(time).toMillis() : time.valueOf();
  return targetMs + (sections?.length === 1 ? MINUTE_MS : 0);
};

/** A ring that is empty when it gets a departure, and full at the time of that departure. */
@Component({
  selector: 'app-travel-time',
  imports: [RingComponent],
  template: `<app-ring [size]="size()" [stroke]="stroke()" [color]="color()" [colorDone]="colorExpired()" [share]="share()" />`,
  styles: `
    :host {
      display: inline-block;
      line-height: 0;
    }
  `,
})
export class TravelTimeComponent {
  readonly departure = input.required<TimedDeparture>();
  /** Diameter in pixels. */
  readonly size = input.required<number>();
  readonly stroke = input<number | null>();
  readonly color = input<string | null>();
  readonly colorExpired = input('var(--yd-expired)');
  /** Milliseconds between two updates. */
  readonly intervalTimeOut = input(5000);
  readonly callbackExpired = output();

  /** Share of the ring that is filled, from 0 to 1. */
  protected readonly share = signal(0);
  private readonly countdown = computed(() => ({ originMs: Date.now(), targetMs: getTargetMs(this.departure()), isOver: false }));
  /**
   * Whether the passenger has left the page. Ionic keeps the page alive, so the ring stops its timer until the passenger returns.
   */
  private readonly isPageLeft = signal(false);

  constructor() {
    this.followPage();
    effect((onCleanup) => {
      const { intervalTimeOut, countdown, isPageLeft } = this;
      if (isPageLeft() || countdown().isOver) return;
      untracked(() => this.update());
      const timer = setInterval(() => this.update(), intervalTimeOut());
      onCleanup(() => clearInterval(timer));
    });
  }

  private update(): void {
    const countdown = this.countdown();
    if (countdown.isOver) return;
    const { originMs, targetMs } = countdown;
    const now = Date.now();
    countdown.isOver = now >= targetMs;
    this.share.set(countdown.isOver ? 1 : (now - originMs) / (targetMs - originMs));
    if (countdown.isOver) this.callbackExpired.emit();
  }

  private followPage(): void {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const stop = new AbortController();
    afterNextRender(() => {
      const page = host.closest('.ion-page');
      page?.addEventListener('ionViewWillLeave', () => this.isPageLeft.set(true), { signal: stop.signal });
      page?.addEventListener('ionViewWillEnter', () => this.isPageLeft.set(false), { signal: stop.signal });
    });
    inject(DestroyRef).onDestroy(() => stop.abort());
  }
}
