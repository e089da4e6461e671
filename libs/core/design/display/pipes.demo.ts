/*
 * Puts the display pipes on one page, grouped into times, amounts and texts, each with a sample
 * input. Simple samples stand in the template and the others are fields of the class, created once
 * with the component. The times are counted from the moment of creation, so the output differs
 * from one visit to the next. Pipes that return a list are looped over, and `coordsToAddress` goes
 * through `async` because it returns a promise.
 */
import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { readAzureResult, readNavitiaPlace } from '@core/foundation/geocoding/geocoder-result';
import { DateTime, Duration } from 'luxon';
import { CapitalizePipe } from './capitalize.pipe';
import { ChangelogPipe } from './changelog.pipe';
import { CoordsToAddressPipe } from './coords-to-address.pipe';
import { DatePostPaymentPipe } from './date-post-payment.pipe';
import { DepartureHourPipe } from './departure-hour.pipe';
import { DistanceFormatPipe } from './distance-format.pipe';
import { DurationHourFormatPipe } from './duration-hour-format.pipe';
import { FilterPassagePipe, PassageFormat } from './filter-passage.pipe';
import { FormatErrorPipe } from './format-error.pipe';
import { IbanFormatterPipe } from './iban-formatter.pipe';
import { PoisFormatPipe } from './pois-format.pipe';
import { PricePipe } from './price.pipe';
import { RatingStarPipe } from './rating-star.pipe';
import { SelectTranslationPipe } from './select-translation.pipe';
import { TimeSlotsPipe } from './time-slots.pipe';
import { WeightConverterPipe } from './weight-converter.pipe';

/** Shows each pipe's name and what it writes. */
@Component({
  selector: 'app-pipes-demo',
  imports: [
    AsyncPipe,
    CapitalizePipe,
    ChangelogPipe,
    CoordsToAddressPipe,
    DatePostPaymentPipe,
    DepartureHourPipe,
    DistanceFormatPipe,
    DurationHourFormatPipe,
    FilterPassagePipe,
    FormatErrorPipe,
    IbanFormatterPipe,
    PoisFormatPipe,
    PricePipe,
    RatingStarPipe,
    SelectTranslationPipe,
    TimeSlotsPipe,
    WeightConverterPipe,
  ],
  template: `
    <section>
      <h2>Times</h2>
      <dl>
        <dt>departureHour</dt>
        <dd>{{ soon | departureHour }}</dd>
        <dd>{{ tomorrow | departureHour }}</dd>
        <dt>filterPassage</dt>
        <dd>{{ soon | filterPassage }}</dd>
        <dd>{{ tomorrow | filterPassage }}</dd>
        <dt>filterPassage: 'speakable'</dt>
        <dd>{{ soon | filterPassage: spoken }}</dd>
        <dd>{{ tomorrow | filterPassage: spoken }}</dd>
        <dt>timeSlots</dt>
        @for (slotted of passages | timeSlots; track $index) {
          <dd>{{ slotted.interval.text }}</dd>
        }
        <dt>durationHourFormat</dt>
        <dd>{{ length | durationHourFormat }}</dd>
        <dt>datePostPayment</dt>
        <dd>{{ null | datePostPayment }}</dd>
      </dl>
    </section>
    <section>
      <h2>Amounts</h2>
      <dl>
        <dt>price</dt>
        <dd>{{ 1234.5 | price }}</dd>
        <dt>price: 'xof'</dt>
        <dd>{{ 1500 | price: 'xof' }}</dd>
        <dt>distanceFormat</dt>
        <dd>{{ 850 | distanceFormat }}</dd>
        <dd>{{ 12345 | distanceFormat }}</dd>
        <dt>weightConverter</dt>
        <dd>{{ 850 | weightConverter }}</dd>
        <dd>{{ 1500 | weightConverter }}</dd>
      </dl>
    </section>
    <section>
      <h2>Texts</h2>
      <dl>
        <dt>selectTranslation: 'name'</dt>
        <dd>{{ ticket | selectTranslation: 'name' }}</dd>
        <dt>capitalize</dt>
        <dd>{{ 'SAINT-AUBIN LES VANNES' | capitalize }}</dd>
        <dt>coordsToAddress</dt>
        <dd>{{ null | coordsToAddress: position | async }}</dd>
        <dt>poisFormat</dt>
        @for (place of places | poisFormat; track $index) {
          <dd>{{ place.label }}</dd>
        }
        <dt>changelog</dt>
        <dd>{{ 'release/10.0.9' | changelog: 'version' }}</dd>
        <dt>ratingStar</dt>
        <dd>
          @for (star of 4 | ratingStar; track $index) {
            ★
          }
        </dd>
        <dt>ibanFormatter</dt>
        <dd>{{ 'fr7630006000011234567890189' | ibanFormatter }}</dd>
        <dt>formatError</dt>
        <dd>{{ tooShort | formatError }}</dd>
      </dl>
    </section>
  `,
  styles: `
    dl {
      margin: 0;
      padding: 4px 16px 12px;
      border-radius: var(--yd-radius);
      background: var(--yd-white);
    }
    dt {
      margin-top: 12px;
      color: var(--soft);
      font-size: var(--t14);
    }
    dd {
      margin: 0;
      font-weight: 700;
    }
  `,
})
export class PipesDemo {
  /**
   * Less than an hour away, so `filterPassage` writes the wait in minutes. The 30 seconds are
   * slack: the time left stays above twelve full minutes for half a minute after creation.
   */
  protected readonly soon = DateTime.now().plus({ minutes: 12, seconds: 30 });
  /**
   * The counterpart to `soon`: on another day, so `departureHour` adds the date, and more than an
   * hour away, so `filterPassage` writes the time of day.
   */
  protected readonly tomorrow = this.soon.plus({ days: 1 });
  /**
   * Makes the enum's value available to the template, which can't reach the import.
   */
  protected readonly spoken = PassageFormat.SPEAKABLE;
  /**
   * Two departures two hours apart, nested as `timeSlots` receives them, with the time as ISO text
   * instead of a `DateTime`.
   */
  protected readonly passages = [this.soon, this.soon.plus({ hours: 2 })].map((time) => ({
    stopDateTime: { arrival: { baseDateTime: time.toISO() } },
  }));
  /**
   * More than a day, so that all three units appear: 1505 minutes are 1 day, 25 % 24 = 1 hour and
   * 5 minutes, written "1d 1h 5min".
   */
  protected readonly length = Duration.fromObject({ hours: 25, minutes: 5 });
  /**
   * Longitude comes first, as `coordsToAddress` takes the array apart in that order. Being a
   * field, the array stays the same object between change detections; a new one each time would
   * make the pipe run again and send another request.
   */
  protected readonly position = [5.3042, 47.0518];
  /**
   * A stop and a point of interest from two geocoders with different answers. Each goes through
   * the reader for its own format before `poisFormat` gets the list.
   */
  protected readonly places = [
    readNavitiaPlace({ name: 'Gare Centrale', embedded_type: 'stop_area' }),
    readAzureResult({
      type: 'POI',
      address: { streetName: 'Rue Haute', municipality: 'Ostrel' },
      position: { lon: 5.3, lat: 47 },
      poi: { name: 'Le Rex', classifications: [{ code: 'CINEMA' }] },
    }),
  ];
  /**
   * Has the shape that Angular's `minLength` validator reports, cut down to the one property
   * `formatError` reads for it, so the demo needs no form.
   */
  protected readonly tooShort = { minlength: { requiredLength: 8 } };
  /**
   * The two names differ so that the page shows whether the translation or the ticket's own name
   * was chosen.
   */
  protected readonly ticket = { name: 'Ticket', translations: [{ languageCode: 'en', name: 'Day ticket' }] };
}
