/*
 * Loads some stops and lines, converts them to map addresses and feeds them to the header and the
 * panel. `place` counts the clicks on the button and so selects the stop. The panel's outputs and
 * the planner action each replace the text in `told`, which makes these events visible on the
 * page. Until loading has ended, `stop` is undefined and the template shows neither part.
 */
import { Component, computed, inject, resource, signal } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { TimetableListsService } from '@core/schedules/lists/timetable-lists.service';
import type { Line } from '@core/schedules/timetable/line';
import { DetailStopareaComponent, type LinesToDraw } from './detail-stoparea.component';
import { HeaderDetailComponent } from './header-detail.component';

/** Header and panel of the map for some stops, one after the other, and headers for some lines. */
@Component({
  selector: 'app-stop-panel-demo',
  imports: [DetailStopareaComponent, DsButtonLightComponent, HeaderDetailComponent],
  template: `
    @if (stop(); as stop) {
      <h2>Stop</h2>
      <app-header-detail [itemParams]="stop" [toggleItinerary]="plan" />
      <p role="status">{{ told() }}</p>
      <app-ds-button-light color="var(--yd-primary)" text="Next stop" (clickElement)="place.set(place() + 1)" />
      <app-ds-button-light color="var(--yd-primary)" text="Fold" (clickElement)="isMinified.set(!isMinified())" />
      <app-detail-stoparea
        [stop]="stop"
        [withHeader]="!isMinified()"
        [isMinified]="isMinified()"
        (drawLines)="tellLines($event)"
        (callbackChangeLine)="told.set($event.name)"
      />
    }
    @for (line of places.value()?.lines; track line.id) {
      <section><app-header-detail [itemParams]="line" /></section>
    }
  `,
  styles: `
    app-detail-stoparea {
      margin: 16px 0;
    }
  `,
})
export class StopPanelDemo {
  private readonly addresses = inject(AddressService);
  private readonly lists = inject(TimetableListsService);
  private readonly networkId = inject(NetworkService).getId();
  protected readonly place = signal(0);
  protected readonly isMinified = signal(false);
  protected readonly told = signal('');
  protected readonly places = resource({
    loader: async () => {
      // Shared by both requests. For the stops, `search` comes after the spread and replaces the
      // null.
      const asked = { networkId: this.networkId, search: null, mode: null };
      const [stops, lines] = await Promise.all([
        this.lists.getPage(0, { ...asked, kind: AddressMapType.StopArea, search: 'h' }),
        this.lists.getPage(0, { ...asked, kind: AddressMapType.Line }),
      ]);
      // Takes the kind first and returns the function for `map`. The current time is set as the
      // slot after the spread, so it replaces a slot that the place already has.
      const toMap = (kind: AddressMapType.StopArea | AddressMapType.Line) => (place: object) =>
        this.addresses.convertAddressForMap({ ...place, slot: new Date().toISOString() }, kind, AddressMapSource.Map);
      return {
        stops: stops?.rows.map(toMap(AddressMapType.StopArea)) ?? [],
        lines: (lines?.rows as Line[]).slice(0, 3).map(toMap(AddressMapType.Line)),
      };
    },
  });
  /**
   * Wraps around at the end of the list: with 3 stops, a `place` of 4 gives 4 % 3 = 1, the second
   * stop. An empty list gives NaN, which `at` treats as 0, so the result is undefined.
   */
  protected readonly stop = computed(() => this.places.value()?.stops.at(this.place() % this.places.value()!.stops.length));
  protected readonly plan = () => this.told.set('A journey there');

  /**
   * Tells the codes of the lines to draw; the chosen line isn't marked.
   */
  protected tellLines({ lines }: LinesToDraw): void {
    this.told.set(`To draw: ${lines.map(({ line }) => line?.code).join(', ')}`);
  }
}
