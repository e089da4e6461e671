import { Component, inject } from '@angular/core';
import { ReasonOfModalConnection } from '@core/foundation/connectivity/connectivity-state';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { DsButtonComponent } from '../buttons/button.component';
import { IconEnum } from '../icons/icon-enum';
import { ContentComponent } from './content.component';
import { ModalComponent } from './modal.component';

@Component({
  selector: 'app-short-sheet',
  imports: [ModalComponent],
  template: `
    <app-modal [redirectionButton]="help">
      <h1>Une feuille courte</h1>
      <p>Elle est juste assez haute pour son texte.</p>
    </app-modal>
  `,
  styles: `
    h1,
    p {
      margin: 24px 16px;
    }
  `,
})
class ShortSheetComponent {
  protected readonly help = { display: true, text: 'Aide', icon: IconEnum.FAC.FAQ };
}

@Component({
  selector: 'app-long-sheet',
  imports: [DsButtonComponent, ModalComponent],
  template: `
    <app-modal>
      @for (line of lines; track line) {
        <p>Ligne {{ line }}</p>
      }
      <app-ds-button text="Tout en bas" />
    </app-modal>
  `,
  styles: `
    p {
      margin: 16px;
    }
  `,
})
class LongSheetComponent {
  protected readonly lines = Array.from({ length: 60 }, (_, index) => index + 1);
}

@Component({
  selector: 'app-frames-demo',
  imports: [ContentComponent, DsButtonComponent],
  template: `
    <section>
      <h2>Sheets</h2>
      <app-ds-button text="Courte" background="var(--yd-primary)" (clickElement)="openShort()" />
      <br />
      <app-ds-button text="Longue" background="var(--yd-primary)" (clickElement)="openLong('modal')" />
      <br />
      <app-ds-button text="Tout l'écran" background="var(--yd-primary)" (clickElement)="openLong('modal modal-fullscreen')" />
      <br />
      <app-ds-button text="Sans connexion" background="var(--yd-primary)" (clickElement)="openNetworkAlert()" />
    </section>
    <section>
      <h2>A page's body</h2>
      <app-content backgroundContainer="var(--yd-back)" paddings="24px 16px">Sous l'en-tête</app-content>
    </section>
  `,
})
export class FramesDemo {
  private readonly modals = inject(ModalService);
  private readonly internet = inject(InternetService);

  protected openNetworkAlert(): void {
    void this.internet.openModalNoConnection(ReasonOfModalConnection.NO_TERMS);
  }

  protected openShort(): void {
    void this.modals.presentModal({ component: ShortSheetComponent, cssClass: 'modal' });
  }

  protected openLong(cssClass: string): void {
    void this.modals.presentModal({ component: LongSheetComponent, cssClass });
  }
}
