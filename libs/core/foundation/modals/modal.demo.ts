/*
 * Opens a small sheet from a button and shows the answer with which it was closed. The sheet hands
 * its answer to `modals.disable`, and `ModalDemo` receives it by waiting for the dismissal.
 */
import { Component, inject, signal } from '@angular/core';
import { ModalService } from './modal.service';

@Component({
  selector: 'app-modal-example',
  template: `
    <div>
      <h2>A sheet</h2>
      <button type="button" (click)="modals.disable('the answer')">Close and answer</button>
    </div>
  `,
  styles: `
    div {
      padding: 24px 16px;
    }
  `,
})
class ModalExampleComponent {
  protected readonly modals = inject(ModalService);
}

@Component({
  selector: 'app-modal-demo',
  template: `
    <section>
      <h2>The class "modal modal-…" gives each kind its size</h2>
      <button type="button" (click)="open()">Open</button>
      <p role="status">{{ answer() }}</p>
    </section>
  `,
})
export class ModalDemo {
  private readonly modals = inject(ModalService);
  protected readonly answer = signal('');

  protected async open(): Promise<void> {
    const modal = await this.modals.presentModal({ component: ModalExampleComponent, cssClass: 'modal modal-example' });
    const { data } = await modal.onDidDismiss<{ data?: string }>();
    // The answer lies one level deeper, in the `data` of the dismissal's own `data`. If either is
    // missing, the text after `??` is shown; an empty answer would be kept.
    this.answer.set(data?.data ?? 'closed without an answer');
  }
}
