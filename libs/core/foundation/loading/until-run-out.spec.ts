/*
 * Follows one stop from a departure that leaves, through failed reloads, to a newer departure,
 * with the clock as a plain signal.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { loaded } from './loaded.base';
import { untilRunOut } from './until-run-out.base';

it('hides departures that have left, and shows loading or a failure until newer ones come', async () => {
  const now = signal(8);
  const ask = vi.fn<() => Promise<number | null>>().mockResolvedValueOnce(9);
  const { source, tram } = TestBed.runInInjectionContext(() => {
    const source = loaded(() => 'stop', ask);
    // 9 < 8 is false, so the departure is shown; at 10 it has run out. Without an answer,
    // `Infinity` never counts as run out.
    return { source, tram: untilRunOut(source, () => (source.value() ?? Infinity) < now()) };
  });
  const seen = () => [tram.state(), tram.value()];
  const settle = async () => {
    TestBed.tick();
    await new Promise((resolve) => setTimeout(resolve));
    return seen();
  };
  expect([seen(), await settle()]).toEqual([
    ['loading', undefined],
    ['loaded', 9],
  ]);

  now.set(10);
  ask.mockResolvedValue(null);
  source.refresh();
  expect([seen(), await settle()]).toEqual([
    ['loading', undefined],
    ['failed', undefined],
  ]);

  for (const comeBack of [
    () => window.dispatchEvent(new Event('online')),
    () => document.dispatchEvent(new Event('visibilitychange')),
  ]) {
    // `source` still holds 9, so by itself it would ask quietly and stay 'failed'. `untilRunOut`
    // calls `more`, which makes it 'loading', and the refresh after it keeps that.
    comeBack();
    source.refresh(); // as the clock does when the app returns to the screen
    expect([seen(), await settle()]).toEqual([
      ['loading', undefined],
      ['failed', undefined],
    ]);
  }

  ask.mockResolvedValue(11);
  tram.more();
  expect(await settle()).toEqual(['loaded', 11]);
});
