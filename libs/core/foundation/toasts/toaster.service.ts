import { Service, untracked } from '@angular/core';
import { BehaviorSubject, type Observable } from 'rxjs';
import type { Toast } from './toast';

@Service()
export class ToasterService {
  /** Keeps the last toast, so that one sent during the start shows as soon as the view exists. */
  private readonly toast = new BehaviorSubject<Toast | null>(null);

  /** The i-th callback belongs to the i-th action. */
  enabled(toast: Toast, callbacks?: (() => void)[]): void {
    const actions = toast.actions?.map((action, i) => ({ ...action, callback: callbacks?.[i] ?? action.callback }));
    const isInTheWay = toast.onlyAlone && !this.toast.observed && this.toast.value;
    if (!isInTheWay) this.show({ ...toast, actions });
  }

  /** Closes at once and drops what was waiting. */
  disable(): void {
    this.show(null);
  }

  getState(): Observable<Toast | null> {
    return this.toast.asObservable();
  }

  /** Untracked: an effect that shows a toast would else follow them, and run again with each one, its own included. */
  private show(toast: Toast | null): void {
    untracked(() => this.toast.next(toast));
  }
}
