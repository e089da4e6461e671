import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { loaded } from './loaded.base';
import { untilRunOut } from './until-run-out.base';

it('has nothing once all has left: a newer answer is awaited, or told to be lost, and asked for as soon as there is a connection', async () => {
  const now = signal(8);
  const ask = vi.fn<() => Promise<number | null>>().mockResolvedValueOnce(9);
  const { source, tram } = TestBed.runInInjectionContext(() => {
    const source = loaded(() => 'stop', ask);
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
