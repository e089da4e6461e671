import { DestroyRef, ElementRef, inject } from '@angular/core';
import type { ModalDismissal } from './modal.service';
import type { Sheet } from './sheet';

/**
 * The sheet that a component stands in. `close` hands over the answer and never closes what lies on top;
 * where the same component stands on a page, it does nothing.
 */
export function thisSheet<Of extends Sheet<never, unknown> = Sheet>() {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const destroyRef = inject(DestroyRef);
  return {
    /** From now on nothing closes it, not even its own button, until it is let go. */
    hold(isHeld: boolean): void {
      const modal = host.closest('ion-modal');
      if (modal) modal.canDismiss = !isHeld;
    },
    /** False once the passenger, or a sign-out, has closed the sheet. */
    isOpen: (): boolean => host.isConnected,
    /** Resolves once it is closed. */
    closed: new Promise<void>((resolve) => destroyRef.onDestroy(resolve)),
    async close(data?: AnswerOf<Of>): Promise<void> {
      const dismissal: ModalDismissal = { data, dismissed: true };
      await host.closest('ion-modal')?.dismiss(dismissal);
    },
  };
}

type AnswerOf<Of> = Of extends Sheet<never, infer Answer> ? Answer : never;
