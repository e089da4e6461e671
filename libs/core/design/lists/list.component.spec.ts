/*
 * Draws the real list with its rows and platforms, and checks what is visible and what is emitted.
 * Each test calls render(), which sets up the module, the configuration and the inputs, then acts
 * on the DOM that it returns. No translations are loaded, so the expected texts are translation
 * keys.
 */
import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ConfigService } from '@core/foundation/config/config.service';
import { provideTranslateService } from '@ngx-translate/core';
import type { ListElement } from './list-element';
import { ListComponent } from './list.component';

/**
 * Binds each entry of `inputs` to the input of that name, and both outputs to fresh mocks. Call it
 * once per test, as it configures the TestBed.
 */
const render = async (inputs: Record<string, unknown>) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  // Has to come before createComponent(): the list reads this setting once, while its fields are
  // initialised.
  TestBed.inject(ConfigService).set({ 'navitia.stops.childrens.show': true });
  const [pressed, toggled] = [vi.fn(), vi.fn()];
  const fixture = TestBed.createComponent(ListComponent, {
    bindings: [
      ...Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value)),
      outputBinding('callbackClickElement', pressed),
      outputBinding('callBackClickToggleSelected', toggled),
    ],
  });
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  // A function, so that the DOM is searched at the time of the call. Gives null for a row without
  // a control.
  const action = () => host.querySelector<HTMLElement>('.action, .follow');
  return { fixture, host, action, pressed, toggled };
};

const line: ListElement = { code: 'C3', name: 'Gare – Université', color: 'd6246e', textColor: 'ffffff' };
/**
 * A new object with nothing but the name, because followed lines are matched by name and not by
 * identity.
 */
const followed = [{ name: line.name }];

describe('the action of a row', () => {
  it.each([
    ['a star for a line, whatever isFavorite says', { type: 'Line', isFavorite: false }, 'aria.list.addFavorite C3'],
    ['no star for a stop that asks for none', { type: 'StopArea', isFavorite: false }, undefined],
    ['a star for a scooter that asks for it', { type: 'scooter', isFavorite: true }, 'aria.list.addFavorite C3'],
    ['the word "add" for a line that is not followed', { type: 'Line', isNotification: true }, null],
    [
      'a cross for a followed line',
      { type: 'Line', isNotification: true, enableNotificationList: followed },
      'aria.list.remove C3',
    ],
  ])('is %s', async (_, inputs, name) => {
    const { action } = await render({ elements: [line], ...inputs });
    // undefined and null differ here: undefined means that there is no control at all, null that
    // there is one without an aria-label, like the word "add".
    expect(action()?.getAttribute('aria-label')).toBe(name);
  });

  it('is missing for a followed line that comes from the favourites', async () => {
    // The source makes actionOf() return null, where the same followed line without it would get
    // "unfollow".
    const elements = [{ ...line, source: 'Favorite' }];
    const { action } = await render({ elements, type: 'Line', isNotification: true, enableNotificationList: followed });
    expect(action()).toBeNull();
  });
});

it('reports a tap on the star with the type of the list, and a tap on the row with its record', async () => {
  const { host, action, pressed, toggled } = await render({ elements: [line], type: 'Line' });
  action()?.click();
  host.querySelector<HTMLElement>('.label')?.click();
  expect(toggled).toHaveBeenCalledExactlyOnceWith({ type: 'Line', element: line });
  // Exactly one call also shows that the earlier tap on the star wasn't reported as a tap on the
  // row.
  expect(pressed).toHaveBeenCalledExactlyOnceWith({ element: line, event: expect.any(Event) });
});

it('lists only the widgets that are available and not yet on the home page', async () => {
  const widget = (name: string, isSelectedElement: boolean, available: boolean) => ({ name, isSelectedElement, available });
  // "tickets" is left out because it is selected, "favorites" because it isn't available. Only
  // "nearest" passes both conditions of isShown().
  const elements = [widget('tickets', true, true), widget('nearest', false, true), widget('favorites', false, false)];
  const { host } = await render({ elements, type: 'widgets' });
  expect([...host.querySelectorAll('.title')].map((title) => title.textContent?.trim())).toEqual(['widget.nearest']);
});

it.each([
  ['Line', {}, 'lines.noLinesWhenSearch'],
  ['Line', { isNotification: true }, undefined],
  ['bicycle_rental', {}, 'stations.noElementsFind'],
  ['loading', {}, undefined],
])('shows, for an empty list of type %s with %j, the text %s', async (type, inputs, text) => {
  const { host } = await render({ type, elements: [], ...inputs });
  expect(host.querySelector('p')?.textContent).toBe(text);
});

it.each([
  [3, 3, undefined],
  [4, 3, 'schedule.stopOneChildrenExpand'],
  [7, 3, 'schedule.stopChildrenExpand'],
])('shows, of %s platforms, %s at first, and a button for the others: %s', async (count, shown, toggle) => {
  // With 4 platforms one is hidden, which takes the key for a single platform; with 7 there are
  // four hidden, which takes the plural key.
  const stop = { name: 'Gare', haveStopChildrens: true, stopPoints: Array.from({ length: count }, () => ({ name: 'Quai' })) };
  const { fixture, host } = await render({ type: 'StopArea', elements: [stop] });
  const points = () => host.querySelectorAll('app-stop-points li').length;
  // Null for three platforms, as nothing is hidden. The click is then skipped, and the count has
  // to be 3 before and after.
  const button = host.querySelector<HTMLElement>('app-stop-points button');
  expect([points(), button?.textContent?.trim()]).toEqual([shown, toggle]);
  button?.click();
  await fixture.whenStable();
  expect(points()).toBe(count);
});
