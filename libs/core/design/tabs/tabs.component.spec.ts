/*
 * Renders the tab bar with an active, a plain and a disabled tab, then checks taps and selection
 * from code. The emitted list is not fed back into the input, so what the buttons show comes from
 * the component's own state.
 */
import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import type { TabDefinition } from './tab-definition';
import { DsTabsComponent } from './tabs.component';

const TABS: TabDefinition[] = [
  { id: 'buy', text: 'Acheter', active: true },
  { id: 'wallet', text: 'Mes titres', active: false },
  { id: 'validate', text: 'Valider', active: false, disabled: true },
];

const render = async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const picked = vi.fn<(tabs: TabDefinition[]) => void>();
  const fixture = TestBed.createComponent(DsTabsComponent, {
    bindings: [inputBinding('tabs', () => TABS), outputBinding('clickOnTab', picked)],
  });
  await fixture.whenStable();
  const buttons = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
  return { fixture, picked, buttons };
};

/**
 * Returns a list rather than one id, so that two active tabs, or none, would also fail a test.
 */
const activeOf = (tabs: TabDefinition[]) => tabs.filter(({ active }) => active).map(({ id }) => id);

it('reports a tap with a new list of tabs, but not on the active or a disabled tab', async () => {
  const { picked, buttons } = await render();
  buttons[0].click();
  buttons[2].click();
  expect(picked).not.toHaveBeenCalled();
  buttons[1].click();
  expect(activeOf(picked.mock.calls[0][0])).toEqual(['wallet']);
  // The component copies each tab before it sets active, so the input list still has 'buy' chosen.
  expect(activeOf(TABS)).toEqual(['buy']);
});

it('shows the tab that the page selects, and none for an unknown id', async () => {
  const { fixture, buttons } = await render();
  const selected = async () => {
    await fixture.whenStable();
    return buttons.map((button) => button.getAttribute('aria-selected') === 'true');
  };
  fixture.componentInstance.updabeTab('wallet');
  expect(await selected()).toEqual([false, true, false]);
  // No id equals 'gone', so all three tabs become inactive, and the previous choice is not kept.
  expect(activeOf(fixture.componentInstance.updabeTab('gone'))).toEqual([]);
  expect(await selected()).toEqual([false, false, false]);
});
