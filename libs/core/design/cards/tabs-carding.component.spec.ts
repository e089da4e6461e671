/*
 * Renders the small and the tall filter cards and checks widths, selection and emitted lists
 * through the buttons a passenger would press. `tabsOf` builds the lists that go in and `activeOf`
 * reduces an emitted list to the ids of its active tabs, so that the expectations can compare
 * plain numbers.
 */
import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { FilterCardingComponent } from './filter-carding.component';
import { DsTabsCardingComponent } from './tabs-carding.component';

/**
 * Ids equal positions, so an id can be compared with the index of a button. Card 2 is the one that
 * isn't clickable; the tests of the tall cards rely on it.
 */
const tabsOf = (count: number, active = 0): TabDefinition[] =>
  Array.from({ length: count }, (_, id) => ({ id, text: `tab ${id}`, active: id === active, isClickable: id !== 2 }));

const activeOf = (tabs: TabDefinition[]) => tabs.filter(({ active }) => active).map(({ id }) => id);

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTranslateService()] }));

describe('small cards', () => {
  const render = async (first: TabDefinition[], needUpdate = false) => {
    // Kept as a signal so that a test can replace the list after the first rendering.
    const tabs = signal(first);
    const picked = vi.fn<(tabs: TabDefinition[]) => void>();
    const fixture = TestBed.createComponent(DsTabsCardingComponent, {
      bindings: [inputBinding('tabs', tabs), inputBinding('needUpdate', () => needUpdate), outputBinding('clickOnTab', picked)],
    });
    await fixture.whenStable();
    const host = fixture.nativeElement as HTMLElement;
    // Waits for the pending rendering first, since a click or a new list reaches the DOM only
    // afterwards. Gives -1 if no button is pressed.
    const pressed = async () => {
      await fixture.whenStable();
      return [...host.querySelectorAll('button')].findIndex((button) => button.getAttribute('aria-pressed') === 'true');
    };
    return { tabs, picked, host, pressed };
  };

  // Up to three cards divide the twelve columns, so two get 6 each. From four on the share stays
  // at 3, which is why five cards also get 3, or 25 %.
  it.each([
    [1, 12],
    [2, 6],
    [3, 4],
    [5, 3],
  ])('share the width if there are %s: %s twelfths each', async (count, twelfths) => {
    const { host } = await render(tabsOf(count));
    expect(parseFloat(host.querySelector<HTMLElement>('.column')?.style.width ?? '')).toBeCloseTo((twelfths / 12) * 100);
  });

  it('report a tap on a disabled one, and keep the former selection', async () => {
    const tabs = tabsOf(3).map((tab) => ({ ...tab, disabled: tab.id === 1 }));
    const { host, picked, pressed } = await render(tabs);
    host.querySelectorAll('button')[1].click();
    // The emitted list marks card 1 as active although the component itself keeps card 0.
    expect(activeOf(picked.mock.calls[0][0])).toEqual([1]);
    expect(await pressed()).toBe(0);
  });

  it.each([
    [false, 2],
    [true, 4],
  ])('take over a changed list only if needUpdate is set (%s): then there are %s', async (needUpdate, count) => {
    const { tabs, host, pressed } = await render(tabsOf(2, 1), needUpdate);
    tabs.set(tabsOf(4));
    // The new list has card 0 active, yet card 1 stays pressed in both cases: a selection once
    // made outlives a change of the list.
    expect(await pressed()).toBe(1);
    expect(host.querySelectorAll('button').length).toBe(count);
  });
});

describe('tall cards', () => {
  it.each([
    [3, [2]],
    [4, []],
  ])('select a tapped one that isn’t clickable only if there are at most three: of %s, %j', async (count, chosen) => {
    const picked = vi.fn<(event: { tabs: TabDefinition[] }) => void>();
    const fixture = TestBed.createComponent(FilterCardingComponent, {
      bindings: [inputBinding('tabs', () => tabsOf(count)), outputBinding('callbackClickElement', picked)],
    });
    await fixture.whenStable();
    (fixture.nativeElement as HTMLElement).querySelectorAll('button')[2].click();
    // One emission gives [2] and no emission gives [], so this also checks that the tap on a card
    // of the carousel emits nothing.
    expect(picked.mock.calls.flatMap(([{ tabs }]) => activeOf(tabs))).toEqual(chosen);
  });
});
