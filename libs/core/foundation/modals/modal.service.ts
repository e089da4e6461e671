import { inject, Service } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import type { ModalOptions as KitModalOptions } from '@ionic/angular';
import { BehaviorSubject } from 'rxjs';
import { I18nService } from '@core/foundation/language/i18n.service';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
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

  /** The lifecycle of the last presented sheet. */
  readonly toDisplay = new BehaviorSubject<ModalDisplayState>({ status: false, state: 'init' });

  /** On their way up, by what they show. */
  private readonly opening = new Map<ModalOptions['component'], Promise<HTMLIonModalElement>>();

  /** What each sheet closed with. */
  private readonly answers = new WeakMap<HTMLIonModalElement, Promise<unknown>>();

  /** Opens the sheet and waits for its answer; there is none when it was closed without one. A hasty second tap gets none. */
  async ask<Given extends object, Answer>(
    sheet: Sheet<Given, Answer>,
    ...[given]: GivenTo<NoInfer<Given>>
  ): Promise<Answer | undefined> {
    const { load, ...options } = sheet;
    const component = await load();
    const isAsked = this.opening.has(component);
    const modal = await this.presentModal({ ...options, component, componentProps: given });
    const answer = await this.answers.get(modal);
    return isAsked ? undefined : (answer as Answer | undefined);
  }

  /** A hasty second tap gets the sheet that the first one is opening. */
  presentModal(options: ModalOptions): Promise<HTMLIonModalElement> {
    const { component } = options;
    const modal = this.opening.get(component) ?? this.open(options).finally(() => this.opening.delete(component));
    this.opening.set(component, modal);
    return modal;
  }

  /** Closes the top sheet, or the one with that id. */
  async disable(data?: unknown, id?: string): Promise<void> {
    const dismissal: ModalDismissal = { data, dismissed: true };
    await this.modals.dismiss(dismissal, undefined, id);
  }

  /** Closes the sheet that holds the element, whatever lies on top of it and even while it opens. */
  async disableAround(element: HTMLElement): Promise<void> {
    const dismissal: ModalDismissal = { dismissed: true };
    await element.closest('ion-modal')?.dismiss(dismissal);
  }

  /** Clears the way to the page below; a sheet that waits for an answer stays. */
  async closeAll(): Promise<void> {
    await Promise.allSettled(this.opening.values());
    const top = await this.modals.getTop();
    if (top?.backdropDismiss && (await top.dismiss())) await this.closeAll();
  }

  private async open(options: ModalOptions): Promise<HTMLIonModalElement> {
    this.statusbar.setStatusBar('#000000', true, false);
    const modal = await this.modals.create({
      htmlAttributes: { 'aria-label': this.i18n.instant('aria.modal.container') },
      ...options,
      canDismiss: options.canDismiss ?? true,
    });
    // A browser's way back leaves the page: its sheet must not stay over the next one, unless it waits for an answer.
    const closeWithPage = () => void (modal.backdropDismiss && modal.dismiss());
    addEventListener('popstate', closeWithPage);
    const answer = modal.onWillDismiss<ModalDismissal>().then(({ data }) => {
      removeEventListener('popstate', closeWithPage);
      this.toDisplay.next({ status: false, state: 'dismiss' });
      this.statusbar.setStatusBar(this.statusbar.currentColor, this.statusbar.currentLightContent, false);
      return data?.data;
    });
    this.answers.set(modal, answer);
    await modal.present();
    this.toDisplay.next({ status: true, state: 'componentReady' });
    return modal;
  }
}
