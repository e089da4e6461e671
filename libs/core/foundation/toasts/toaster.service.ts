import { Service, untracked } from '@angular/core';
import { BehaviorSubject, type Observable } from 'rxjs';
import type { Toast } from './toast';

@Service()
export class ToasterService {
  /** Keeps the last toast, so that one from the start of the app shows as soon as the view exists. */
  private readonly toast = new BehaviorSubject<Toast | null>(null);

  /** Shows a toast. The callbacks belong to its actions, in their order. */
  enabled(toast: Toast, callbacks?: (() => void)[]): void {
    const actions = toast.actions?.map((action, i) => ({ ...action, callback: callbacks?.[i] ?? action.callback }));
    const isInTheWay = toast.onlyAlone && !this.toast.observed && this.toast.value;
    if (!isInTheWay) this.show({ ...toast, actions });
  }

  /** Removes the toast on the screen at once, and all that wait behind it. */
  disable(): void {
    this.show(null);
  }

  getState(): Observable<Toast | null> {
    return this.toast.asObservable();
  }

  /**
   * Untracked: otherwise an effect that shows a toast would depend on signals that the subscribers read, and run again with each
   * toast.
   */
  private show(toast: Toast | null): void {
    untracked(() => this.toast.next(toast));
  }
}
