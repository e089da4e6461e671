import { inject, Service } from '@angular/core';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { NearestService } from '@core/map/nearby/nearest.service';
import { PageMapService, STOPS } from './page-map.service';

const DIMMED = 0.2;

/** Draws the stops around the passenger. */
@Service({ autoProvided: false })
export class PageStopsService {
  private readonly page = inject(PageMapService);
  private readonly nearest = inject(NearestService);
  private readonly addresses = inject(AddressService);
  private readonly toaster = inject(ToasterService);
  private questions = 0;
  private first?: Promise<AddressMap[]>;
  private areLost = false;

  /** Asks for the stops while the base map is still being drawn. */
  askAhead(): void {
    this.first = this.page.userPosition() ? this.ask() : undefined;
  }

  async getCommonTransport(): Promise<void> {
    const map = this.page.map();
    const answer = this.first ?? this.ask();
    this.first = undefined;
    const question = ++this.questions;
    const stops = await answer;
    // Drops the answer if there is a newer request, or if the passenger has left the page or opened the planner.
    if (!map || question !== this.questions || map !== this.page.map() || this.page.isItinerary() || !stops.length) return;
    const opacity = this.page.selectedAddress() ? DIMMED : 1;
    await map.addItem(stops, STOPS, opacity, '#FFFFFF', this.page.elementColor, 4, 2);
    this.page.moveChosenToTop();
  }

  /** Asks again for stops that couldn't be loaded. Another failure shows no second toast. */
  async askForLost(): Promise<void> {
    if (this.areLost) await this.getCommonTransport();
  }

  private async ask(): Promise<AddressMap[]> {
    const [network, position] = [this.page.network(), this.page.userPosition()];
    if (!network || !position) return [];
    const answer = await this.nearest.getNearestElements(network, position, { withDepartures: true });
    if (!answer && !this.areLost) this.toaster.enabled({ content: 'errors.errorGraphQL' });
    this.areLost = !answer;
    const stops = answer?.network?.navitia?.stopAreas?.stopAreas ?? [];
    return stops.flatMap(
      (stop) => this.addresses.convertAddressForMap(stop, AddressMapType.StopArea, AddressMapSource.Map) ?? [],
    );
  }
}
