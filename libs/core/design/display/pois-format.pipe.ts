import { inject, Injectable, Pipe, type PipeTransform } from '@angular/core';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';
import { I18nService } from '@core/foundation/language/i18n.service';
import { PoiCodeLabels } from '@core/foundation/points-of-interest/poi-code-labels';

/**
 * Adds the kind of place to each search result's label. Changes the results themselves: applied twice, the kind would stand there
 * twice.
 */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'poisFormat' })
export class PoisFormatPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(hits: GeocoderResult[]): GeocoderResult[] {
    for (const hit of hits) hit.label = this.describe(hit);
    return hits;
  }

  private describe({ type, label, poi }: GeocoderResult): string {
    if (type === 'stop_area') return `${this.i18n.instant('other.stop')} ${label} `;
    const kind = type === 'POI' && poi ? PoiCodeLabels[poi.classificationsCode ?? ''] : undefined;
    return kind ? `${poi?.name} (${this.i18n.instant(kind)}) - ${label} ` : label;
  }
}
