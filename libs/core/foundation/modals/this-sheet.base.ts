import { DestroyRef, ElementRef, inject } from '@angular/core';
import type { ModalDismissal } from './modal.service';
import type { Sheet } from './sheet';

/**
 * The sheet in which a component stands: `thisSheet<typeof COUNTRIES>().close(country)` closes it with an answer. Unlike
 * `ModalService.disable`, this never closes another sheet on top. Where the component stands on a page instead, nothing happens.
 */
export function thisSheet<Of extends Sheet<never, unknown> = Sheet>() {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const destroyRef = inject(DestroyRef);
  return {
    /** Keeps the sheet open until `hold(false)`: not even its own button closes it. */
    hold(isHeld: boolean): void {
      const modal = host.closest('ion-modal');
      if (modal) modal.canDismiss = !isHeld;
    },
    /** False once the sheet is closed, by the passenger or by a sign-out. */
    isOpen: (): boolean => host.isConnected,
    /** Resolves when the sheet is closed. */
    closed: new Promise<void>((resolve) => destroyRef.onDestroy(resolve)),
    async close(data?: AnswerOf<Of>): Promise<void> {
      const dismissal: ModalDismissal = { data, dismissed: true };
      await host.closest('ion-modal')?.dismiss(dismissal);
    },
  };
}

type AnswerOf<Of> = Of extends Sheet<never, infer Answer> ? Answer : never;
