/*
 * Mounts the bike form and the car form in turn with a fake PreferencesService and plays one visit
 * to each. The stored preferences decide which tabs are active, clicks change the choice, and the
 * button saves it and emits handleValidate. The active tabs are checked before any click, so each
 * case is known to start from the stored values.
 */
import { outputBinding, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { BehaviorSubject } from 'rxjs';
import { GeoveloProfile } from '@core/api/schema.generated';
import { GeoveloItineraryFilterComponent } from './geovelo-itinerary-filter.component';
import { KarosItineraryFilterComponent } from './karos-itinerary-filter.component';
import { PreferencesService } from './preferences.service';

/**
 * All these values differ from DEFAULT__PREFERENCES, so a form that began with the defaults would
 * show other active tabs.
 */
const stored = {
  geovelo: { eBike: true, profile: GeoveloProfile.EXPERT },
  karos: { departureRadius: 20, arrivalRadius: 5, deltaTime: 3600 },
};

/**
 * The two lists of numbers are the tabs that are active at first, and those that are then pressed, by their index among all tabs.
 */
it.each<[string, Type<unknown>, number[], number[], object]>([
  ['bike', GeoveloItineraryFilterComponent, [2, 4], [0, 3], { geovelo: { eBike: false, profile: 'BEGINNER' } }],
  ['bike, unchanged', GeoveloItineraryFilterComponent, [2, 4], [], { geovelo: stored.geovelo }],
  ['car', KarosItineraryFilterComponent, [2, 3, 8], [0, 6], { karos: { departureRadius: 5, arrivalRadius: 5, deltaTime: 900 } }],
])('saves the travel preferences for %s', async (_, form, active, pressed, saved) => {
  const savePart = vi.fn().mockResolvedValue(undefined);
  const validated = vi.fn();
  const preferences = { preferences$: new BehaviorSubject(stored), savePart };
  TestBed.configureTestingModule({
    providers: [provideTranslateService(), { provide: PreferencesService, useValue: preferences }],
  });
  const fixture = TestBed.createComponent(form, { bindings: [outputBinding('handleValidate', validated)] });
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  const tabs = [...host.querySelectorAll<HTMLElement>('app-ds-tabs-carding button')];
  expect(tabs.flatMap((tab, index) => (tab.ariaPressed === 'true' ? [index] : []))).toEqual(active);
  for (const index of pressed) tabs[index].click();
  // A missing button is skipped here without an error, but the check of savePart below then fails.
  host.querySelector<HTMLElement>('app-ds-button button')?.click();
  await fixture.whenStable();
  // A form hands over its own part whole: the car case saves the stored arrivalRadius of 5 again
  // beside the new 5 and 900.
  expect(savePart).toHaveBeenCalledExactlyOnceWith(saved);
  expect(validated).toHaveBeenCalledOnce();
});
