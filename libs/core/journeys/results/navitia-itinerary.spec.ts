/*
 * Renders the Navitia itinerary card with two sections that differ only in their line colour, and
 * compares the inline text colour of their badges.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TransferType } from '@core/api/schema.generated';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { provideTranslateService } from '@ngx-translate/core';
import { adjustValues } from './adjust-values';
import { aJourney, aSection } from './journey.fixture';
import { NavitiaItineraryComponent } from './navitia-itinerary.component';

it('shows a line without a colour in the colour of the text around it, not in white on white', async () => {
  TestBed.configureTestingModule({
    providers: [provideTranslateService(), { provide: AnalyticsService, useValue: {} }],
  });
  const line = { transferType: TransferType.PUBLIC_TRANSPORT, code: '12', textColor: 'FFFFFF' };
  // Both sections share the white text colour, so only the empty background colour can make the
  // second badge differ.
  const sections = [aSection({ ...line, color: '0f2f66' }), aSection({ ...line, color: '' })];
  const fixture = TestBed.createComponent(NavitiaItineraryComponent, {
    bindings: [inputBinding('itinerary', () => adjustValues(aJourney({ sections })))],
  });
  await fixture.whenStable();
  const badges = [...(fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('app-bubble')];
  // The browser reports FFFFFF as rgb(255, 255, 255). An empty string means that no inline colour
  // is set, so the badge inherits one.
  expect(badges.map(({ style }) => style.color)).toEqual(['rgb(255, 255, 255)', '']);
});
