/*
 * Shows the sheets for favourites and modes behind two buttons, and below them the message for a
 * list that failed to load. The modes sheet gets its filters and a callback from here. The
 * callback writes the chosen id into a signal, which the status paragraph displays.
 */
import { Component, inject, signal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ModalService } from '@core/foundation/modals/modal.service';
import { FAVORITES } from './favoris.sheet';
import { MODES } from './filter-list.sheet';
import { ALL_MODES } from './schedules-selectable-list.base';

const { BUS, TRAMWAY, METRO } = IconEnum.COMMERCIAL_MODE;

@Component({
  selector: 'app-schedule-lists-demo',
  imports: [DsButtonComponent, NoDataComponent],
  template: `
    <section>
      <h2>Sheets</h2>
      <app-ds-button text="Favourites" background="var(--yd-primary)" (clickElement)="openFavorites()" />
      <br />
      <app-ds-button text="Modes" background="var(--yd-primary)" (clickElement)="openModes()" />
      <p role="status">{{ chosen() }}</p>
    </section>
    <section>
      <h2>A list that never came</h2>
      <app-no-data heading="schedule.listNotLoaded" text="other.checkConnection" action="other.retry" />
    </section>
  `,
})
export class ScheduleListsDemo {
  private readonly modals = inject(ModalService);
  protected readonly chosen = signal('');

  protected openFavorites(): void {
    void this.modals.ask(FAVORITES);
  }

  protected openModes(): void {
    // Each key serves twice: unchanged as the label and in upper case as the id, so "bus" gives
    // "BUS". The funicular borrows the metro's icon.
    const modes = Object.entries({ bus: BUS, tramway: TRAMWAY, funicular: METRO });
    const filterList = [
      { id: ALL_MODES, text: 'Tous', active: true, isClickable: true },
      ...modes.map(([text, icon]) => ({ id: text.toUpperCase(), text, icon, active: false, isClickable: true })),
    ];
    // Only a missing id becomes "nothing chosen"; an empty string would appear as it is.
    const callbackFilter = (id?: string) => this.chosen.set(id ?? 'nothing chosen');
    void this.modals.ask(MODES, { filterList, callbackFilter });
  }
}
