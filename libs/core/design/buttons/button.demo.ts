/*
 * Shows the buttons and loaders side by side in their main variants, to be looked at and tried by
 * hand. Most samples are fixed; two signals make the others react. One counts presses of the main
 * button and is reset by a light button further down, the other puts a button into its loading
 * state.
 */
import { Component, signal } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DsButtonLightComponent } from './button-light.component';
import { DsButtonComponent } from './button.component';
import { DsSpinnerComponent } from './ds-spinner.component';
import { LoaderCircleComponent } from './loader-circle.component';
import { SpinnerComponent } from './spinner.component';

/**
 * The texts are plain French because `app-ds-button` and `app-ds-button-light` print what they are
 * given without translating it. The search sample has an icon but no text, so `label` supplies its
 * name for screen readers. The last main button has neither `background` nor `textColor`, so it
 * sets no ink of its own. The second ring has twice the speed of the first: about 52 frames a turn
 * instead of 105.
 */
@Component({
  selector: 'app-button-demo',
  imports: [DsButtonComponent, DsButtonLightComponent, DsSpinnerComponent, LoaderCircleComponent, SpinnerComponent],
  template: `
    <section>
      <h2>Main</h2>
      <app-ds-button
        text="Valider"
        background="var(--yd-primary)"
        [imageUrl]="icons.FAC.OK"
        (clickElement)="count.set(count() + 1)"
      />
      <p role="status">{{ count() }}</p>
    </section>
    <section>
      <h2>Second choice</h2>
      <app-ds-button text="Choisir une ville" background="var(--yd-white)" textColor="var(--yd-primary)" />
    </section>
    <section>
      <h2>Danger</h2>
      <app-ds-button
        text="Supprimer"
        background="var(--yd-account-delete-background)"
        textColor="var(--yd-error-dark)"
        imagePosition="left"
        [imageUrl]="icons.FAL.faTrash"
      />
    </section>
    <section>
      <h2>Loading: press to change</h2>
      <app-ds-button text="Payer" background="var(--yd-primary)" [hasLoader]="isLoading()" (clickElement)="isLoading.set(true)" />
      <br />
      <app-ds-button text="Payer" background="var(--yd-white)" textColor="var(--yd-primary)" [hasLoader]="true" />
    </section>
    <section>
      <h2>Disabled</h2>
      <app-ds-button text="Valider" background="var(--yd-primary)" [disabled]="true" [imageUrl]="icons.FAC.OK" />
    </section>
    <section>
      <h2>Two lines, icon at the right</h2>
      <app-ds-button
        text="Recevoir un nouveau code de vérification"
        subText="Encore 2 essais possibles"
        background="var(--yd-primary)"
      />
      <br />
      <app-ds-button
        text="Recevoir un nouveau code de vérification sur mon téléphone"
        background="var(--yd-primary)"
        imagePosition="right"
        [imageUrl]="icons.FAR.farArrowRight"
      />
    </section>
    <section>
      <h2>Low, icon alone, without a ground</h2>
      <app-ds-button text="Aujourd'hui" background="var(--yd-primary)" [height]="30" />
      <br />
      <app-ds-button
        label="Rechercher"
        background="var(--yd-white)"
        textColor="var(--yd-primary)"
        [imageUrl]="icons.FAR.faSearch"
      />
      <br />
      <app-ds-button text="Plus tard" />
    </section>
    <section>
      <h2>Light</h2>
      <app-ds-button-light text="Besoin d'aide pour te connecter ?" color="var(--yd-primary)" />
      <br />
      <app-ds-button-light
        text="Déjà client ?"
        subText="Me connecter"
        color="var(--yd-primary)"
        [icon]="icons.FAC.BTN_AFTER"
        (clickElement)="count.set(0)"
      />
    </section>
    <section>
      <h2>Loaders</h2>
      <app-ds-spinner size="35px" />
      <app-ds-spinner size="60px" color="var(--yd-white)" background="var(--yd-primary)" />
      <app-spinner />
    </section>
    <section>
      <h2>Turning ring</h2>
      <app-loader-circle /> &nbsp; <app-loader-circle circleSize="15px" [roundPerSecond]="2" /> Titre en cours de fabrication
    </section>
  `,
})
export class ButtonDemo {
  /**
   * Templates can reach class members but not imports, hence this field.
   */
  protected readonly icons = IconEnum;
  /**
   * Goes from false to true at the first press and stays there: a loading button is inert and
   * emits no further `clickElement`. Create the demo anew to see the change again.
   */
  protected readonly isLoading = signal(false);
  /**
   * Shown in a `status` paragraph, so screen readers announce each new value. Two quick taps on
   * the main button may add just 1, as it ignores the second.
   */
  protected readonly count = signal(0);
}
