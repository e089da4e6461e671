import { inject, Service, signal } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import type { ModalOptions as KitModalOptions } from '@ionic/angular';
import { BehaviorSubject } from 'rxjs';
import { inTime } from '@core/foundation/connectivity/in-time';
import { LostFileService } from '@core/foundation/device/lost-file.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
import { holdBehind } from './hold-behind';
import type { Sheet } from './sheet';

export type ModalOptions = KitModalOptions;

export interface ModalDisplayState {
  status: boolean;
  state: 'init' | 'componentReady' | 'dismiss';
}

/** What `disable` hands to the opener of the sheet. */
export interface ModalDismissal<T = unknown> {
  data?: T;
  dismissed: true;
}

/** Nothing to hand over where a sheet is given nothing, or nothing that it needs. */
type GivenTo<Given> = keyof Given extends never ? [] : Partial<Given> extends Given ? [given?: Given] : [given: Given];

@Service()
export class ModalService {
  private readonly modals = inject(ModalController);
  private readonly statusbar = inject(StatusbarService);
  private readonly i18n = inject(I18nService);
  private readonly lostFile = inject(LostFileService);

  /** The lifecycle of the last presented sheet. */
  readonly toDisplay = new BehaviorSubject<ModalDisplayState>({ status: false, state: 'init' });

  /** Sheets that are rising, by their component: a hasty second tap finds the one of the first. */
  private readonly opening = new Map<ModalOptions['component'], Promise<HTMLIonModalElement>>();
  /** Sheets whose component is still being fetched. One that is taken out of here doesn't open any more. */
  private readonly coming = new Set<Pick<ModalOptions, 'id' | 'backdropDismiss'>>();
  /** A tap waits for the component of its sheet. */
  readonly isComing = signal(false);
  /** What each sheet closed with, in a list from which the first one who asks takes it. */
  private readonly answers = new WeakMap<HTMLIonModalElement, Promise<unknown[]>>();

  constructor() {
    holdBehind();
  }

  /** Opens the sheet and waits until it goes: to nothing when it was closed without an answer. A hasty second tap gets none. */
  async ask<Given extends object, Answer>(
    sheet: Sheet<Given, Answer>,
    ...given: GivenTo<NoInfer<Given>>
  ): Promise<Answer | undefined> {
    const modal = await this.open(sheet, ...given);
    const answers = modal && (await this.answers.get(modal));
    return answers?.pop() as Answer | undefined;
  }

  /** Resolves as soon as the sheet stands; to nothing when the way was cleared before it could open. */
  async open<Given extends object>(
    { load, ...options }: Sheet<Given, unknown>,
    ...[given]: GivenTo<NoInfer<Given>>
  ): Promise<HTMLIonModalElement | undefined> {
    this.coming.add(options);
    this.isComing.set(true);
    const component = await inTime(load())
      .catch((error: unknown) => {
        this.coming.delete(options);
        void this.lostFile.tell();
        throw error;
      })
      .finally(() => this.isComing.set(false));
    return this.coming.delete(options) ? this.presentModal({ ...options, component, componentProps: given }) : undefined;
  }

  /** A hasty second tap gets the sheet that the first one is opening. */
  presentModal(options: ModalOptions): Promise<HTMLIonModalElement> {
    const { component } = options;
    const modal = this.opening.get(component) ?? this.create(options).finally(() => this.opening.delete(component));
    this.opening.set(component, modal);
    return modal;
  }

  /** Closes the top sheet, or the one with that id. */
  async disable(data?: unknown, id?: string): Promise<void> {
    const dismissal: ModalDismissal = { data, dismissed: true };
    await this.modals.dismiss(dismissal, undefined, id);
  }

  /** Whether a sheet is open, or coming: the app then doesn't lead the passenger to another page by itself. */
  isAnyOpen(): boolean {
    return this.coming.size > 0 || !!document.querySelector('ion-modal');
  }

  /** Clears the way to the page below; a sheet that waits for an answer stays. */
  closeAll(): Promise<void> {
    return this.close(({ backdropDismiss }) => backdropDismiss !== false);
  }

  /** After a sign-out: what the others show belongs to the former passenger, also where a payment holds them. */
  closeAllBut(kept: Sheet<never, unknown>): Promise<void> {
    return this.close(({ id }) => id !== kept.id, true);
  }

  private async close(
    isMeant: (sheet: Pick<ModalOptions, 'id' | 'backdropDismiss'>) => boolean,
    withHeld = false,
  ): Promise<void> {
    for (const sheet of this.coming) if (isMeant(sheet)) this.coming.delete(sheet);
    await Promise.allSettled(this.opening.values());
    const fromTop = [...document.querySelectorAll('ion-modal')].reverse();
    for (const sheet of fromTop.filter(isMeant)) {
      if (withHeld) sheet.canDismiss = true;
      await sheet.dismiss();
    }
  }

  private async create(options: ModalOptions): Promise<HTMLIonModalElement> {
    this.statusbar.setStatusBar('#000000', true, false);
    const modal = await this.modals.create({
      htmlAttributes: { 'aria-label': this.i18n.instant('aria.modal.container') },
      ...options,
      canDismiss: options.canDismiss ?? true,
    });
    // A browser's way back leaves the page: its sheet must not stay over the next one, unless it waits for an answer.
    const closeWithPage = () => void (modal.backdropDismiss && modal.dismiss());
    addEventListener('popstate', closeWithPage);
    const answers = modal.onWillDismiss<ModalDismissal>().then(({ data }) => {
      removeEventListener('popstate', closeWithPage);
      this.toDisplay.next({ status: false, state: 'dismiss' });
      this.statusbar.setStatusBar(this.statusbar.currentColor, this.statusbar.currentLightContent, false);
      return [data?.data];
    });
    this.answers.set(modal, answers);
    // Only then has the kit led the focus back to the button that opened the sheet.
    void modal.onDidDismiss().then(() => setTimeout(() => freePage(modal)));
    await modal.present();
    this.toDisplay.next({ status: true, state: 'componentReady' });
    return modal;
  }
}

/**
 * Of two sheets that close at the same time, the kit takes neither for the last one, and leaves the page mute to screen readers.
 * When the button that had the focus is gone, the sheet below takes it; a page does so by itself.
 */
function freePage(closed: HTMLIonModalElement): void {
  const below = [...document.querySelectorAll('ion-modal.show-modal')].filter((modal) => modal !== closed).at(-1);
  if (!below) {
    document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
    document.body.classList.remove('backdrop-no-scroll');
  } else if (document.activeElement === document.body) {
    below.shadowRoot?.querySelector<HTMLElement>('[role=dialog]')?.focus();
  }
}
