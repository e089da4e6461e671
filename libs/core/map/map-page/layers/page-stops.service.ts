import { inject, Service } from '@angular/core';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { NearestService } from '@core/map/nearby/nearest.service';
import { PageMapService, STOPS } from './page-map.service';

const DIMMED = 0.2;

/** The stops around the passenger. */
@Service({ autoProvided: false })
export class PageStopsService {
  private readonly page = inject(PageMapService);
  private readonly nearest = inject(NearestService);
  private readonly addresses = inject(AddressService);
  private questions = 0;

  async getCommonTransport(): Promise<void> {
    const [map, network, position] = [this.page.map(), this.page.network(), this.page.userPosition()];
    if (!map || !network || !position) return;
    const question = ++this.questions;
    const answer = await this.nearest.getNearestElements(network, position, { withDepartures: true });
    const stops = answer?.network?.navitia.stopAreas?.stopAreas.flatMap(
      (stop) => this.addresses.convertAddressForMap(stop, AddressMapType.StopArea, AddressMapSource.Map) ?? [],
    );
    // The passenger has walked on, left the page or begun to plan.
    if (question !== this.questions || map !== this.page.map() || this.page.isItinerary() || !stops?.length) return;
    const opacity = this.page.selectedAddress() ? DIMMED : 1;
    await map.addItem(stops, STOPS, opacity, '#FFFFFF', this.page.elementColor, 4, 2);
    this.page.moveChosenToTop();
  }
}
