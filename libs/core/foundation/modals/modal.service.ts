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

/** What a sheet closes with. */
export interface ModalDismissal<T = unknown> {
  data?: T;
  dismissed: true;
}

/** The argument for what a sheet is given. Optional where the sheet needs nothing. */
type GivenTo<Given> = keyof Given extends never ? [] : Partial<Given> extends Given ? [given?: Given] : [given: Given];

@Service()
export class ModalService {
  private readonly modals = inject(ModalController);
  private readonly statusbar = inject(StatusbarService);
  private readonly i18n = inject(I18nService);
  private readonly lostFile = inject(LostFileService);

  /** Whether a sheet is open, and what happened to the last one. */
  readonly toDisplay = new BehaviorSubject<ModalDisplayState>({ status: false, state: 'init' });

  private readonly standing = new Set<HTMLIonModalElement>();
  /** Sheets that are being opened, by their component, so that a quick second tap doesn't open another one. */
  private readonly opening = new Map<ModalOptions['component'], Promise<HTMLIonModalElement>>();
  /** Sheets whose component is still being fetched. A sheet that is removed from here doesn't open. */
  private readonly coming = new Set<Pick<ModalOptions, 'id' | 'backdropDismiss'>>();
  /** Whether the component of a sheet is being fetched after a tap. */
  readonly isComing = signal(false);
  /** The answer of each sheet, in a list: the first caller of `ask` takes it out, so that a second tap gets none. */
  private readonly answers = new WeakMap<HTMLIonModalElement, Promise<unknown[]>>();

  constructor() {
    holdBehind();
  }

  /**
   * Opens a sheet, and resolves to its answer once it is closed: `await modals.ask(ADDRESS_MAP, { type })`. Undefined if it
   * was closed without an answer, and for the second of two quick taps.
   */
  async ask<Given extends object, Answer>(
    sheet: Sheet<Given, Answer>,
    ...given: GivenTo<NoInfer<Given>>
  ): Promise<Answer | undefined> {
    const modal = await this.open(sheet, ...given);
    const answers = modal && (await this.answers.get(modal));
    return answers?.pop() as Answer | undefined;
  }

  /** Opens a sheet and resolves as soon as it stands. Undefined if `closeAll` was called before its component was there. */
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

  /**
   * Opens a sheet from its component. A quick second tap gets the sheet that is already being opened. Other code uses `ask` or
   * `open`.
   */
  presentModal(options: ModalOptions): Promise<HTMLIonModalElement> {
    const { component } = options;
    const modal = this.opening.get(component) ?? this.create(options).finally(() => this.opening.delete(component));
    this.opening.set(component, modal);
    return modal;
  }

  /**
   * Closes the top sheet, or the one with this id. A component that closes its own sheet uses `thisSheet` instead: another one
   * may lie on top.
   */
  async disable(data?: unknown, id?: string): Promise<void> {
    const dismissal: ModalDismissal = { data, dismissed: true };
    await this.modals.dismiss(dismissal, undefined, id);
  }

  /** Whether a sheet is open or being opened. The app then doesn't open another page by itself. */
  isAnyOpen(): boolean {
    return this.coming.size > 0 || !!document.querySelector('ion-modal');
  }

  /** Closes all sheets except those that need an answer (`backdropDismiss: false`). */
  closeAll(): Promise<void> {
    return this.close(({ backdropDismiss }) => backdropDismiss !== false);
  }

  /**
   * Closes all sheets but one after a sign-out, since they show the former passenger's data. Even a sheet that a payment holds
   * open is closed.
   */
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
    // The browser's back button leaves the page, so its sheet is closed too, unless it needs an answer.
    const closeWithPage = () => void (modal.backdropDismiss && modal.dismiss());
    addEventListener('popstate', closeWithPage);
    let isClosed = false;
    const answers = modal.onWillDismiss<ModalDismissal>().then(({ data }) => {
      isClosed = true;
      removeEventListener('popstate', closeWithPage);
      this.standing.delete(modal);
      this.toDisplay.next({ status: this.standing.size > 0, state: 'dismiss' });
      this.statusbar.setStatusBar(this.statusbar.currentColor, this.statusbar.currentLightContent, false);
      return [data?.data];
    });
    this.answers.set(modal, answers);
    // Waits until Ionic has given the focus back to the button that opened the sheet.
    void modal.onDidDismiss().then(() => setTimeout(() => freePage(modal)));
    await modal.present();
    // A sheet that is closed while it rises must not count as open for good.
    if (!isClosed) {
      this.standing.add(modal);
      this.toDisplay.next({ status: true, state: 'componentReady' });
    }
    return modal;
  }
}

/**
 * Frees the page, or the sheet below, after a sheet has closed. When two sheets close at the same time, Ionic takes neither for
 * the last one and leaves the page hidden from screen readers. If the button that had the focus is gone, the sheet below takes
 * it; a page does so by `leadFocusToPages`.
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
