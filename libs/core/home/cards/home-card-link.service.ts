/*
 * Turns a tap on a home card into a navigation. `open` sorts the element by kind: a point of
 * interest is handed on to `openOnMap`, while a line or a stop opens its own page with a reduced
 * copy of its fields. `openOnMap` can also be called directly, with or without an element.
 */
import { inject, Service } from '@angular/core';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { mapLink, type MapPageState } from '@core/map/map-page/map-link';
import { lineLink } from '@core/schedules/line/line-link';
import type { Line } from '@core/schedules/timetable/line';
import { stopLink } from '@core/schedules/stop/stop-link';
import { isLine, isPoi, type HomeElement } from './home-element';

const CHARGING = 'charging-station';

/** Opens what a home card shows: the page of a stop or line, or a station on the map. */
@Service()
export class HomeCardLinkService {
  private readonly pages = inject(PagesService);
  private readonly addresses = inject(AddressService);
  private readonly analytics = inject(AnalyticsService);
  private readonly chargingPath = inject(ConfigService).getConfig('payment.car-charging.redirect-path');

  async open(element: HomeElement): Promise<void> {
    if (isPoi(element)) return this.openOnMap(element);
    if (isLine(element)) {
      // Only the fields that describe the line are passed on. Its distance, its nearest stop and
      // that stop's departures stay behind.
      const { id, name, code, color, textColor, commercialMode } = element;
      await this.pages.open(lineLink, { line: { id, name, code, color, textColor, commercialMode } as Line });
      return;
    }
    const { id, name, coord } = element;
    // Not awaited, so that the page opens without waiting for the event to be sent.
    void this.analytics.sendEvent(AnalyticsEvents.HOME.CLICK_HOME_GOTO_DETAILSTOP, { stopID: id, stopName: name });
    // Leaves the key out entirely if the element has none, instead of passing `stopPoints:
    // undefined`.
    const stopPoints = 'stopPoints' in element ? { stopPoints: element.stopPoints } : {};
    await this.pages.open(stopLink, { stop: { id, name, coord, ...stopPoints } });
  }

  /**
   * Shows a stop or station on the map, or the whole map without `element`. A charging station opens a page of its own if the
   * edition configures one.
   */
  async openOnMap(element?: HomeElement): Promise<void> {
    const isStation = !!element && isPoi(element);
    // Ends up as the configured path itself or as a falsy value, so an empty path also leads to
    // the map.
    const hasOwnPage = isStation && element.poiCategory.category === CHARGING && this.chargingPath;
    const link = hasOwnPage ? pageLink<MapPageState>(this.chargingPath) : mapLink;
    const type = isStation ? AddressMapType.POI : AddressMapType.StopArea;
    const data = element && this.addresses.convertAddressForMap(element, type, AddressMapSource.HomeSwiper);
    // Without an element the state is empty. `service` is added for stations only, whose `type` is
    // the id of their service.
    await this.pages.open(link, data ? { type, data, ...(isStation && { service: element.type }) } : {});
  }
}
