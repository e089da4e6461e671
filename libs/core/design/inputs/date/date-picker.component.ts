import { Component, computed, inject, input, output } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { I18nService } from '@core/foundation/language/i18n.service';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { IonModal } from '@ionic/angular/ion-modal';
import { TranslatePipe } from '@ngx-translate/core';
import { completeRange, type DatePickerOptions } from './date-options';

/** The kit names its wheels in English only. */
const WHEELS: Record<string, string | undefined> = {
  'Select a day': 'aria.date.day',
  'Select a month': 'aria.date.month',
  'Select a year': 'aria.date.year',
  'Select an hour': 'aria.date.hour',
  'Select a minute': 'aria.date.minute',
};

/** The sheet with the date picker. It stays mounted, and so keeps its wheels where they were. */
@Component({
  selector: 'app-date-picker',
  imports: [DsButtonComponent, IonDatetime, IonModal, TranslatePipe],
  template: `
    <ion-modal
      class="date-picker"
      [isOpen]="isOpen()"
      [keepContentsMounted]="true"
      (didPresent)="nameWheels($event.target)"
      (didDismiss)="closed.emit()"
    >
      <ng-template>
        <ion-datetime
          #picker
          [min]="range().min"
          [max]="range().max"
          [value]="options().value"
          [presentation]="options().presentation ?? 'date'"
          [preferWheel]="options().wheel ?? true"
          [showDefaultTitle]="!!options().header"
          [locale]="locale"
          [firstDayOfWeek]="1"
          size="cover"
          (ionChange)="pick($event.detail.value)"
        >
          @if (options().header; as header) {
            <span slot="title">{{ header | translate }}</span>
          }
          <span slot="time-label">{{ 'other.hour' | translate }}</span>
          <div slot="buttons">
            <app-ds-button
              background="var(--yd-white)"
              textColor="var(--yd-primary)"
              [text]="'other.cancel' | translate"
              (clickElement)="picker.cancel(true)"
            />
            <app-ds-button
              background="var(--yd-primary)"
              [text]="'other.validate' | translate"
              (clickElement)="picker.confirm(true)"
            />
          </div>
        </ion-datetime>
      </ng-template>
    </ion-modal>
  `,
  styleUrl: './date-picker.component.scss',
})
export class DatePickerComponent {
  private readonly i18n = inject(I18nService);
  private readonly language = this.i18n.returnKnownLanguage();

  readonly options = input.required<DatePickerOptions>();
  readonly isOpen = input.required<boolean>();
  readonly closed = output();
  readonly picked = output<string>();

  protected readonly locale = `${this.language}-${this.language.toUpperCase()}`;
  protected readonly range = computed(() => completeRange(this.options()));

  protected pick(value: string | string[] | null | undefined): void {
    if (typeof value === 'string') this.picked.emit(value);
  }

  protected nameWheels(modal: HTMLIonModalElement): void {
    const wheels = modal.querySelector('ion-datetime')?.shadowRoot?.querySelectorAll('ion-picker-column') ?? [];
    for (const wheel of wheels) {
      const name = WHEELS[wheel.getAttribute('aria-label') ?? ''];
      if (name) wheel.setAttribute('aria-label', this.i18n.instant(name));
    }
  }
}
