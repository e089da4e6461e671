/*
 * Shows the frames of this folder on a demo page, for trying them out by hand. Buttons open two
 * sample sheets and the alert for a missing connection through the modal services. Further down, a
 * signal shows and hides a bar whose button is itself created by `app-dynamic-component`, so a
 * click on it travels back as a dispatched event and closes the bar.
 */
import { Component, inject, signal } from '@angular/core';
import { ReasonOfModalConnection } from '@core/foundation/connectivity/connectivity-state';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { sheet } from '@core/foundation/modals/sheet';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ActionBarComponent } from './action-bar.component';
import { ContentComponent } from './content.component';
import { DynamicComponent } from './dynamic.component';
import { ModalComponent } from './modal.component';

/**
 * Sample with little content, to see a sheet that fits its text, along with the optional parts of
 * `app-modal` that the two inputs ask for.
 */
@Component({
  selector: 'app-short-sheet',
  imports: [ModalComponent],
  template: `
    <app-modal [withTuto]="true" [redirectionButton]="help">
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

/**
 * Sample with more content than a screen holds. The button after the last line shows whether one
 * can scroll to the very end.
 */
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
  /**
   * Numbers from 1 to 60. They are unique, as `track line` needs.
   */
  protected readonly lines = Array.from({ length: 60 }, (_, index) => index + 1);
}

@Component({
  selector: 'app-frames-demo',
  imports: [ActionBarComponent, ContentComponent, DsButtonComponent, DynamicComponent],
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
    <section>
      <h2>A bar that slides in, and a component chosen while the app runs</h2>
      <app-ds-button text="Montrer" background="var(--yd-primary)" (clickElement)="isBarShown.set(!isBarShown())" />
      <br />
      @if (isBarShown()) {
        <app-action-bar>
          <app-dynamic-component
            [component]="button"
            [attributes]="attributes"
            [listenedEvents]="['clickElement']"
            (dispatchedEvents)="isBarShown.set(false)"
          />
        </app-action-bar>
      }
    </section>
  `,
})
export class FramesDemo {
  /**
   * Switched by the button "Montrer" and set to false by any event from the bar. "clickElement" is
   * the one event listened to there, so its type needs no check.
   */
  protected readonly isBarShown = signal(false);
  /**
   * Templates can reach members of their class but not imports, hence this field for the class.
   */
  protected readonly button = DsButtonComponent;
  /**
   * One object for the life of the page. A getter that built a new one each time would make
   * `app-dynamic-component` create its button over and over.
   */
  protected readonly attributes = { text: 'Cacher', background: 'var(--yd-white)', textColor: 'var(--yd-primary)' };
  private readonly modals = inject(ModalService);
  private readonly internet = inject(InternetService);

  /**
   * Opens the alert by hand, whatever the state of the network, with one fixed reason.
   */
  protected openNetworkAlert(): void {
    void this.internet.openModalNoConnection(ReasonOfModalConnection.NO_TERMS);
  }

  /**
   * `sheet` takes a function that loads the component. Here the class is already at hand, so the
   * promise resolves at once. `void` marks that nobody waits for the answer.
   */
  protected openShort(): void {
    void this.modals.ask(sheet(async () => ShortSheetComponent));
  }

  /**
   * `cssClass` holds one or more classes separated by spaces. The page passes "modal" for the
   * usual sheet and adds "modal-fullscreen" for the one over the whole screen, with the same
   * content in both.
   */
  protected openLong(cssClass: string): void {
    void this.modals.ask(sheet(async () => LongSheetComponent, { cssClass }));
  }
}
