/*
 * Turns the stream of toasts from `ToasterService` into one visible toast, kept in a queue of
 * candidates. A request goes through `add`, which picks the winner by priority, and `show`, which
 * starts its timer; the timer or an answer leads to `closeToaster`. That method plays the leaving
 * phase and then empties everything with `clear`. `animationOut` marks the leaving phase: while it
 * is true, new toasts only queue up and further closing is ignored.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { holdFocus } from './hold-focus';
import { ToastType, type Toast, type ToastAction } from './toast';
import { ToasterService } from './toaster.service';

const LEAVING_MS = 400;
const DEFAULT_MS = 3000;
const WITH_ACTIONS_MS = 1_000_000;

interface QueuedToast extends Toast {
  priority: number;
}

/**
 * At equal priority the newer toast wins, unless the older one has actions. So a question of
 * priority 1 outlasts news of priority 1, but not a toast of priority 3.
 */
const givesWay = (toast: QueuedToast, newer: QueuedToast) =>
  newer.priority > toast.priority || (newer.priority === toast.priority && !toast.actions?.length);

/** Shows one toast at a time. Toasts that wait behind it are dropped when it closes. */
@Component({
  selector: 'app-toaster',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './toaster.component.html',
  styleUrl: './toaster.component.scss',
  host: { role: 'status' },
})
export class ToasterComponent {
  /** Emits when no toast is left. */
  readonly cleared = output();

  private readonly queue = signal<QueuedToast[]>([]);
  protected readonly shown = signal<Toast | null>(null);
  protected readonly animationIn = signal(false);
  protected readonly animationOut = signal(false);
  protected readonly isAlert = computed(() => !!this.shown()?.actions?.length);
  protected readonly isWarning = computed(() => this.shown()?.type === ToastType.WARN && !this.shown()?.image);
  protected readonly warning = IconEnum.FAL.faTriangleExclamation;
  private readonly question = viewChild<ElementRef<HTMLElement>>('question');
  private timer?: ReturnType<typeof setTimeout>;

  /**
   * The service replays its last toast on subscription, so `add` may already run inside the
   * constructor.
   */
  constructor() {
    inject(ToasterService)
      .getState()
      .pipe(takeUntilDestroyed())
      .subscribe((toast) => (toast ? this.add(toast) : this.clear()));
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
    // Waits for the render because the element of the question doesn't exist earlier. The cleanup
    // gives the focus back when the question goes or the component is destroyed.
    afterRenderEffect((onCleanup) => {
      const question = this.isAlert() && this.question()?.nativeElement;
      if (question) onCleanup(holdFocus(question));
    });
  }

  /** The number of toasts, with the one on the screen. */
  getCurrentQueue(): number {
    return this.queue().length;
  }

  async closeToaster(animate = true): Promise<void> {
    if (!animate) return this.clear();
    if (this.animationOut()) return;
    // Remembers who was queued before the leaving phase, to tell these toasts, which are dropped,
    // from late ones.
    const waiting = this.queue();
    clearTimeout(this.timer);
    this.animationOut.set(true);
    await new Promise((done) => setTimeout(done, LEAVING_MS));
    if (!this.animationOut()) return; // `clear` was called meanwhile
    // Toasts that came while this one was leaving are shown after it.
    const late = this.queue().filter((toast) => !waiting.includes(toast));
    this.clear();
    late.forEach((toast) => this.add(toast));
  }

  /**
   * The callback runs after the toast has left, so a toast that it shows is not swallowed by the
   * closing. A second tap during that phase does nothing.
   */
  protected async callbackToaster(action: ToastAction): Promise<void> {
    if (this.animationOut()) return;
    await this.closeToaster();
    action.callback?.();
  }

  private add(request: Toast): void {
    // A time of 0 or null counts as not given: 3000 ms for a plain toast, 1,000,000 ms for one
    // with actions.
    const time = request.time || (request.actions ? WITH_ACTIONS_MS : DEFAULT_MS);
    if (request.onlyAlone && this.shown()) return;
    // Priority 0 is below the default of 1, so any later toast that isn't `onlyAlone` itself wins.
    const toast = { ...request, time, priority: request.onlyAlone ? 0 : request.priority || 1 };
    const isFormer = ({ id }: Toast) => !!id && id === toast.id;
    this.queue.update((queue) => [...queue.filter((one) => !isFormer(one)), toast]);
    // `closeToaster` adds this toast again when the leaving phase ends.
    if (this.animationOut()) return;
    const first = this.queue().reduce((best, next) => (givesWay(best, next) ? next : best));
    // If the winner is already on the screen, its timer runs on unchanged.
    if (first !== this.shown()) this.show(first);
  }

  private show(toast: Toast): void {
    // Without this, the timer of the replaced toast would close the new one too early.
    clearTimeout(this.timer);
    this.animationOut.set(false);
    this.animationIn.set(true);
    this.shown.set(toast);
    this.timer = setTimeout(() => {
      void this.closeToaster();
      this.queue.update((queue) => queue.filter((waiting) => waiting !== toast));
    }, toast.time ?? DEFAULT_MS);
  }

  private clear(): void {
    clearTimeout(this.timer);
    this.queue.set([]);
    this.shown.set(null);
    this.animationIn.set(false);
    // Also tells a `closeToaster` that is still waiting to stop.
    this.animationOut.set(false);
    this.cleared.emit();
  }
}
