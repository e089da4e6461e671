/*
 * Shows the swipe control in four variants, of which only the first is wired up. Its callback
 * raises a counter and its percentage output overwrites a second signal; both are printed under
 * the control. Two buttons act from outside: one reports a closed payment window through the
 * payment service, the other calls the control's own release method.
 */
import { Component, inject, signal } from '@angular/core';
import { CbService } from '@core/payment/card/cb.service';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { SwipeToActionComponent } from './swipe-to-action.component';

@Component({
  selector: 'app-swipe-demo',
  imports: [DsButtonComponent, SwipeToActionComponent],
  template: `
    <section>
      <h2>With a text</h2>
      <app-swipe-to-action
        #swipe
        text="Glisse pour valider"
        (callback)="confirmed.set(confirmed() + 1)"
        (swiperPercentage)="progress.set($event)"
      />
      <p data-testid="result">{{ confirmed() }} × {{ progress() }}</p>
      <app-ds-button text="La fenêtre de paiement se ferme" (clickElement)="cb.nextCbDirectPaymentClosed()" />
      <app-ds-button text="L’achat est refusé" (clickElement)="swipe.release()" />
    </section>
    <section>
      <h2>Long text</h2>
      <app-swipe-to-action text="Glisse pour payer ton abonnement mensuel avec ta carte" />
    </section>
    <section>
      <h2>Without a text</h2>
      <app-swipe-to-action />
    </section>
    <section>
      <h2>Disabled</h2>
      <app-swipe-to-action text="Glisse pour valider" [disable]="true" />
    </section>
  `,
})
export class SwipeDemo {
  protected readonly cb = inject(CbService);
  protected readonly confirmed = signal(0);
  /**
   * Holds only the last reported percentage, and stays 0 until the control emits one.
   */
  protected readonly progress = signal(0);
}
