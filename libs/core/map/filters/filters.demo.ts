/*
 * Opens the map's filter sheet with the current lines and types, then writes the names of what is
 * chosen as one line of text. Lines come back through a callback into a signal, while types are
 * read from the shared records that the sheet has changed. The legend below lists the types
 * without an error, whether they are active or not.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import type { Line } from '@core/schedules/timetable/line';
import { MAP_FILTER } from './filter-interactive-map.sheet';
import { LegendMapComponent } from './legend-map.component';

/** Shows the map's filter and what was chosen there. Types stay chosen even if the sheet is closed without "Filter". */
@Component({
  selector: 'app-map-filters-demo',
  imports: [DsButtonComponent, LegendMapComponent],
  template: `
    <section>
      <h2>Filter</h2>
      <app-ds-button text="Open" background="var(--yd-primary)" (clickElement)="open()" />
      <p role="status">{{ chosen() }}</p>
    </section>
    <section>
      <h2>Legend</h2>
      <app-legend-map [arrayFilterCardingMobility]="types()" />
    </section>
  `,
})
export class MapFiltersDemo {
  private readonly modals = inject(ModalService);
  private readonly all = inject(PoisStateService).current;
  /**
   * `filter` makes a new array but keeps the same records, so what the sheet switches is also
   * switched in the service's list.
   */
  protected readonly types = computed(() => this.all().filter(({ error }) => !error));
  private readonly lines = signal<Line[]>([]);
  protected readonly chosen = signal('');

  protected async open(): Promise<void> {
    const callbackFilter = (lines: Line[]) => this.lines.set(lines);
    await this.modals.ask(MAP_FILTER, { linesSelected: this.lines(), poisList: this.types(), callbackFilter });
    // Read after the wait, when the records hold the new state. The text is set by hand, since a
    // changed `active` notifies no signal. Lines "1" and "2" with an active type "Parking" give
    // "1, 2, Parking".
    const types = this.types().filter(({ active }) => active);
    this.chosen.set([...this.lines().map(({ name }) => name), ...types.map(({ text }) => text)].join(', '));
  }
}
