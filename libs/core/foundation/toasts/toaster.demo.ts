import { Component, inject, signal } from '@angular/core';
import { ToastImage, ToastType, type Toast } from './toast';
import { ToasterService } from './toaster.service';

@Component({
  selector: 'app-toaster-demo',
  template: `
    <section>
      <h2>One shows at a time, for three seconds; a question waits for its answer</h2>
      @for (example of examples; track example.name) {
        <button type="button" (click)="toaster.enabled(example.toast)">{{ example.name }}</button>
      }
      <p role="status">{{ answer() }}</p>
    </section>
  `,
  styles: `
    button {
      display: block;
      min-height: 44px;
      background: none;
      color: var(--yd-primary);
      font: inherit;
      font-weight: 700;
    }
  `,
})
export class ToasterDemo {
  protected readonly toaster = inject(ToasterService);
  protected readonly answer = signal('');
  protected readonly examples: { name: string; toast: Toast }[] = [
    { name: 'Plain', toast: { content: 'other.noNetwork' } },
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
}
