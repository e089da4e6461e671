/*
 * Draws one line on a map and moves its vehicles along it. The map's `mapIsInit` event starts
 * `show`, which finds the line, loads its trips, draws it and then hands the trips to the shared
 * service. Each step waits for the one before, since it needs its result or its layers. The
 * service keeps the moving state, and the button and the end of the component both stop it there.
 */
import { Component, DestroyRef, inject, signal, viewChild } from '@angular/core';
import { JourneysFetchService } from '@core/api/journeys/journeys-fetch.service';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { localNow } from '@core/foundation/language/local-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { drawLineOn, toDrawnLine } from '@core/map/map-page/layers/line-drawing';
import { MoveBusService } from './move-bus.service';

/** The vehicles of a line, moving by the timetable. No page of the app shows them. */
@Component({
  selector: 'app-vehicles-demo',
  imports: [DsButtonComponent, QuenvoMapComponent],
  template: `
    <section>
      <h2>{{ count() }} vehicles of line C1</h2>
      <app-quenvo-map mapId="vehicles" (mapIsInit)="show()" />
    </section>
    <section>
      <h2>They stop, and stay where they are</h2>
      <app-ds-button text="Stop" background="var(--yd-primary)" (clickElement)="vehicles.removeMoveBus()" />
    </section>
  `,
  styles: `
    app-quenvo-map {
      height: 60vh;
      border-radius: var(--yd-radius);
    }
  `,
})
export class VehiclesDemo {
  private readonly lines = inject(LinesFetchService);
  private readonly journeys = inject(JourneysFetchService);
  private readonly networks = inject(NetworkService);
  protected readonly vehicles = inject(MoveBusService);
  private readonly map = viewChild.required(QuenvoMapComponent);
  protected readonly count = signal(0);

  /**
   * The service isn't provided by this component, so its frame loop could otherwise go on after
   * the demo has gone.
   */
  constructor() {
    inject(DestroyRef).onDestroy(() => this.vehicles.removeMoveBus());
  }

  protected async show(): Promise<void> {
    const networkId = this.networks.getId();
    const found = await this.lines.getAll({ networkId, limit: 1, offset: 0, search: 'Ligne C1' });
    const [{ id }] = found.data?.network?.navitia?.lines.lines ?? [];
    // Begins an hour back because a vehicle is drawn only between two stops, which needs a stop
    // that it has already left.
    const fromDatetime = localNow().minus({ hours: 1 }).toISO();
    const { data } = await this.journeys.getTrips({ networkId, line: id, fromDatetime, duration: 7200 });
    const trips = data?.network?.navitia?.trips;
    const line = trips && toDrawnLine(trips);
    if (!line) return;
    await drawLineOn(this.map(), line);
    this.map().jumpTo({ center: line.shapes.flatMap(({ coordinates }) => coordinates), padding: 24 }, true);
    // Times and coordinates come from the same sorted stops, so one index means the same stop in
    // both; the service relies on this when it cuts out a section. A stop without coordinates
    // keeps its position with an empty entry.
    const trajectories = this.vehicles.prepareTrips(trips).map(({ tripSchedules }) => ({
      wayPoints: tripSchedules,
      lineString: { coordinates: tripSchedules.map(({ stop }) => stop.coord?.coordinates ?? []) },
    }));
    await this.vehicles.prepareMoveBus(this.map(), trajectories, line.line);
    // Trips that aren't under way get no layer, so this counts the vehicles drawn now. The number
    // doesn't fall when one arrives later.
    this.count.set(this.map().layers.filter((layer) => layer.startsWith('bus_')).length);
    this.vehicles.startMoveBus();
  }
}
