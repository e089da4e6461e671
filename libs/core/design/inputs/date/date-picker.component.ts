/*
 * Wraps Ionic's date picker in a modal and reports what happens to the caller, which owns the open
 * state. Confirming makes `ion-datetime` emit its change, which `pick` passes on, and then closes
 * the modal; cancelling closes it without a new value. The range comes from the options, with a
 * missing end filled in.
 */
import { Component, computed, input, output } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { nameDialog } from '@core/foundation/modals/name-dialog';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { IonModal } from '@ionic/angular/ion-modal';
import { TranslatePipe } from '@ngx-translate/core';
import { completeRange, type DatePickerOptions } from './date-options';
import { SpokenDateDirective } from './spoken-date.directive';

/** The sheet with the date picker. Its content stays in the page while it is closed, so that the wheels keep their position. */
@Component({
  selector: 'app-date-picker',
  imports: [DsButtonComponent, IonDatetime, IonModal, SpokenDateDirective, TranslatePipe],
  template: `
    <ion-modal
      class="date-picker"
      [isOpen]="isOpen()"
      [keepContentsMounted]="true"
      (willPresent)="nameSheet($event.target)"
      (didDismiss)="closed.emit()"
    >
      <ng-template>
        <ion-datetime
          #picker
          [min]="range().min"
          [max]="range().max"
          [value]="options().value"
          [presentation]="options().presentation ?? 'date'"
          [minuteValues]="options().minuteValues"
          [preferWheel]="options().wheel ?? true"
          [showDefaultTitle]="!!options().header"
          hourCycle="h23"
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
  readonly options = input.required<DatePickerOptions>();
  /**
   * Never changed in here. The caller must set it to false on `closed`, or setting it to true
   * again is no change and the sheet stays shut.
   */
  readonly isOpen = input.required<boolean>();
  /** Name of the sheet for screen readers: what the date is for. */
  readonly name = input<string | null>();
  /**
   * Bound to the modal's dismissal, so it follows a cancelled sheet as well as a confirmed one.
   */
  readonly closed = output();
  readonly picked = output<string>();

  /**
   * With only a `max` of 2030-12-31, `min` becomes 1930-12-31. With neither, both stay undefined
   * and the picker gets no bounds from here.
   */
  protected readonly range = computed(() => completeRange(this.options()));

  /**
   * `ion-datetime` can also report a list, for multiple selection, or no value. Only a single date
   * is passed on.
   */
  protected pick(value: string | string[] | null | undefined): void {
    if (typeof value === 'string') this.picked.emit(value);
  }

  /**
   * Runs at each opening, before the sheet is visible, so a name that has changed since the last
   * time is picked up.
   */
  protected nameSheet(modal: HTMLIonModalElement): void {
    nameDialog(modal, this.name() ?? '');
  }
}
