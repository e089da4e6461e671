/*
 * Offers a button for each example toast and one for Ionic's own message. The examples go to
 * `ToasterService`, which only passes them on: a `ToasterComponent` must be on the page to draw
 * them. The message goes through `ToastA11yService` instead, and `speak` handles the focus around
 * it.
 */
import { Component, inject, signal } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { ToastImage, ToastType, type Toast } from './toast';
import { ToastA11yService } from './toast-a11y.service';
import { ToasterService } from './toaster.service';

@Component({
  selector: 'app-toaster-demo',
  imports: [DsButtonLightComponent],
  template: `
    <section>
      <h2>One shows at a time, for three seconds; a question waits for its answer</h2>
      @for (example of examples; track example.name) {
        <app-ds-button-light color="var(--yd-primary)" [text]="example.name" (clickElement)="toaster.enabled(example.toast)" />
      }
      <p role="status">{{ answer() }}</p>
    </section>
    <section>
      <h2>The kit's own message, which takes the focus and gives it back</h2>
      <app-ds-button-light color="var(--yd-primary)" text="Message" (clickElement)="speak()" />
    </section>
  `,
  styles: `
    app-ds-button-light {
      display: block;
    }
  `,
})
export class ToasterDemo {
  protected readonly toaster = inject(ToasterService);
  private readonly spoken = inject(ToastA11yService);
  /**
   * Shows which action of the question was chosen. It changes only after the toast has left, since
   * the toaster runs the callback then.
   */
  protected readonly answer = signal('');
  /**
   * The contents are finished texts, except `other.noNetwork`, which is a translation key. The
   * warning has no image because the toaster treats a toast as a warning only without one. The
   * question brings its callbacks inside its actions, so `enabled` needs no second argument.
   */
  protected readonly examples: { name: string; toast: Toast }[] = [
    { name: 'Plain', toast: { content: 'Ta ligne est ajoutée aux favoris.' } },
    { name: 'Warning', toast: { content: 'other.noNetwork', type: ToastType.WARN } },
    { name: 'Alert', toast: { content: '<b>Oups.</b> Réessaie.', type: ToastType.ALERT, image: ToastImage.ZIBO_NOT_OK } },
    { name: 'Confirmation', toast: { content: '<b>C’est validé.</b>', type: ToastType.CONFIRM, image: ToastImage.ZIBO_OK } },
    {
      name: 'Long text',
      toast: { content: 'Les bus de la ligne C3 ne passent pas par la place du marché. '.repeat(3), image: ToastImage.ZIBO },
    },
    {
      name: 'Question',
      toast: {
        content: 'On change de réseau ?',
        type: ToastType.ALERT,
        image: ToastImage.ZIBO_ASK,
        actions: [
          { text: 'Non', callback: () => this.answer.set('Non') },
          { text: 'Oui', callback: () => this.answer.set('Oui') },
        ],
      },
    },
  ];

  protected async speak(): Promise<void> {
    // Must be read before the toast is presented, because the toast takes the focus as it appears.
    const former = this.spoken.getActiveElement();
    await this.spoken.presentToast({ message: 'Ton bus a du retard.', duration: 3000 });
    // Waits as long as the message lasts before the focus returns. The check is needed because
    // `getActiveElement` may give null or a node that can't take the focus.
    setTimeout(() => former instanceof HTMLElement && this.spoken.focusOn(former), 3000);
  }
}
