/*
 * Shows a code masked by dots and lets a button switch between mask and code. The isVisible signal
 * drives both the label of the button and the computed text, so the two can't disagree.
 */
import { Component, computed, input, signal } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { TranslatePipe } from '@ngx-translate/core';

/** The four digits that the driver asks for, hidden until the passenger shows them. */
@Component({
  selector: 'app-covoit-secret-code',
  imports: [DsButtonLightComponent, TranslatePipe],
  template: `
    <span>{{ 'covoit.secretCode.label' | translate }}</span>
    <b aria-live="polite">{{ shown() }}</b>
    <app-ds-button-light
      color="var(--yd-primary)"
      [text]="(isVisible() ? 'other.hide' : 'other.show') | translate"
      (clickElement)="isVisible.set(!isVisible())"
    />
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--s12);
      align-items: center;
      justify-content: space-between;
      margin: var(--s8) 0;
    }
    span {
      flex: 1;
    }
    b {
      font-size: var(--t20);
      letter-spacing: 0.2em;
    }
  `,
})
export class CovoitSecretCodeComponent {
  readonly service = input<{ id: string }>();
  readonly data = input<string | null>();

  protected readonly isVisible = signal(false);
  /**
   * The mask is four dots whatever the data is, so it doesn't tell whether a code has arrived.
   * Once shown, a null or undefined code renders as empty text.
   */
  protected readonly shown = computed(() => (this.isVisible() ? this.data() : '••••'));
}
