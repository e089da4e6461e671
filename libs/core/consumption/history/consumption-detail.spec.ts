/*
 * Renders the detail component with an unfinished charge and looks for its figures in the
 * resulting text, which covers both forms in which figures arrive: numbers and ready-made texts.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { aConsumption } from '@core/consumption/cards/consumption.fixture';
import { provideTranslateService } from '@ngx-translate/core';
import { ConsumptionDetailComponent } from './consumption-detail.component';

it('shows the charging of a car that hasn’t ended, and whose price per kilowatt-hour is a text', async () => {
  const charge = { energy: 21.4, kwhPrice: '0,39 €', locationLabel: 'Parking Nord', stationLabel: '3', evseLabel: 'A' };
  // The place is known but the date is null, so the component's duration is null instead of being
  // computed from a missing end.
  const to = { id: null, date: null as unknown as string, label: 'Parking Nord', location: null };
  const consumption = aConsumption({ price: null, to, transportInfo: { __typename: 'CarCharging', ...charge } });
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const fixture = TestBed.createComponent(ConsumptionDetailComponent, {
    bindings: [inputBinding('consumption', () => consumption)],
  });
  await fixture.whenStable();
  const facts = (fixture.nativeElement as HTMLElement).textContent;
  // Angular's DecimalPipe throws on a text such as "0,39 €", so it must appear exactly as it came.
  for (const fact of ['0,39 €', '21.4', 'Parking Nord']) expect(facts).toContain(fact);
});
