import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { I18nService } from '@core/foundation/language/i18n.service';
import { toSearchText } from '@core/foundation/lists/search-text';
import { createGeocoderAzure, createGeocoderNavitia, geocode, type Geocoder } from './geocode';
import type { AzureReverseAnswer, GeocoderResult } from './geocoder-result';

/** Finds stops and addresses near the network on which the passenger travels. */
@Service()
export class GeocoderService {
  private readonly env = inject(EnvService);
  private readonly config = inject(ConfigService);
  private readonly i18n = inject(I18nService);
  private readonly http = inject(HttpClient);
  private readonly templates = inject(SETTINGS).geocoders;
  private geocoders?: { navitia?: Geocoder; azure?: Geocoder };
  /** Addresses that earlier searches have found, by their label. */
  private readonly proposed = new Map<string, GeocoderResult>();

  /** Prepares the search for a network: its coverage, and its centre as [longitude, latitude]. */
  initialize(coverage: string, [lon = 0, lat = 0]: number[]): void {
    const { navitia, azure } = this.env.getEnv().geocoders;
    const countrySet = this.config.getConfig('global.countrySet');
    const radius = this.config.getConfig('geocoder.radius');
    this.geocoders ??= {};
    try {
      this.geocoders.navitia = createGeocoderNavitia({ apiKey: navitia, coverage }, this.templates.navitiaSearch);
      this.geocoders.azure = createGeocoderAzure(
        { apiKey: azure, countrySet, position: { lat, lon }, radius },
        this.templates.azureSearch,
      );
    } catch {
      console.log('ENV variables : geocoder.navitia & geocoder.azure is missing ! (check aubrane)');
    }
  }

  /**
   * Finds addresses, and stops too, by their text. Rejects if no provider answers; an empty list means that there is no such
   * place.
   */
  async search_address(text: string, withStops = true): Promise<GeocoderResult[]> {
    if (!this.geocoders) throw new Error('No network yet, near which to search');
    const { navitia, azure } = this.geocoders;
    const geocoders = withStops ? [navitia, azure] : [azure];
    const hits = await geocode(
      geocoders.filter((geocoder) => !!geocoder),
      this.withoutTheWordStop(text),
    );
    if (!withStops) for (const hit of hits) this.proposed.set(hit.label.trim(), hit);
    return hits;
  }

  /**
   * Returns the address that an earlier search has found under this label. A search for the label itself may find another
   * address, or none.
   */
  findProposed(label: string): GeocoderResult | undefined {
    return this.proposed.get(label.trim());
  }

  /** Finds the address of a position. The first result is the nearest house. */
  reverse_address(longitude: number, latitude: number): Promise<AzureReverseAnswer> {
    const { url_geocoder_api, geocoders } = this.env.getEnv();
    const url =
      `${url_geocoder_api}address/reverse/json?&api-version=1.0&subscription-key=${geocoders.azure}` +
      `&language=fr-FR&query=${latitude},${longitude}&typeahead=true&limit=10&countrySet=${this.config.getConfig('global.countrySet')}`;
    return firstValueFrom(this.http.get<AzureReverseAnswer>(url));
  }

  /** Removes the word "stop" from a search, since the names of stops lack it: "Arrêt Mairie" has to find "Mairie". */
  private withoutTheWordStop(text: string): string {
    const word = toSearchText(this.i18n.instant('other.stop'));
    if (!toSearchText(text).startsWith(word)) return text;
    return text.replace(/[\p{L}\p{M}]+/gu, (letters) => (toSearchText(letters) === word ? '' : letters));
  }
}
