/*
 * Checks the countdown through what the passenger sees: the filled share is worked out from the
 * attributes of the drawn ring, not read from the component. `show` creates the component with a
 * departure that can be replaced, and `shareAfter` moves the clock on, renders and measures.
 */
import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TravelTimeComponent, type TimedDeparture } from './travel-time.component';

describe('TravelTimeComponent', () => {
  // Replaces `Date` along with the timers, so the clock and the interval advance together.
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  // Two sections by default, which adds no extra minute. Only the length counts, so the entries
  // stay undefined.
  const inMs = (ms: number, sections = 2): TimedDeparture => ({
    departureDateTime: new Date(Date.now() + ms),
    sections: Array.from({ length: sections }),
  });

  const show = (first: TimedDeparture) => {
    const departure = signal(first);
    const expired = vi.fn();
    const fixture = TestBed.createComponent(TravelTimeComponent, {
      bindings: [
        inputBinding('departure', departure),
        inputBinding('size', () => 18),
        inputBinding('intervalTimeOut', () => 1000),
        outputBinding('callbackExpired', expired),
      ],
    });
    // Runs the effect that makes the first update and starts the timer.
    fixture.detectChanges();
    const shareAfter = async (ms: number) => {
      await vi.advanceTimersByTimeAsync(ms);
      fixture.detectChanges();
      const ring = (fixture.nativeElement as HTMLElement).querySelector('.progress');
      // The dash array holds the circumference twice; `parseFloat` reads the first number.
      const [circumference, hidden] = ['stroke-dasharray', 'stroke-dashoffset'].map((name) =>
        parseFloat(ring?.getAttribute(name) ?? ''),
      );
      return +(1 - hidden / circumference).toFixed(2);
    };
    return { departure, expired, shareAfter };
  };

  it('fills with the time that has passed, and reports the end once', async () => {
    const { expired, shareAfter } = show(inMs(4000));
    expect([await shareAfter(1000), await shareAfter(1000), await shareAfter(1000)]).toEqual([0.25, 0.5, 0.75]);
    expect(expired).not.toHaveBeenCalled();
    await shareAfter(5000);
    expect(expired).toHaveBeenCalledOnce();
  });

  // The ring is full after 60 + 60 seconds, so it is half full at the departure itself.
  it('gives a journey with a single section one more minute', async () => {
    const { expired, shareAfter } = show(inMs(60_000, 1));
    expect(await shareAfter(60_000)).toBe(0.5);
    expect(expired).not.toHaveBeenCalled();
  });

  // No time is advanced here: the first update already reports the end.
  it('reports the end at once if the time has already passed', () => {
    expect(show(inMs(-1000)).expired).toHaveBeenCalledOnce();
  });

  it('starts again from empty for another departure', async () => {
    const { departure, expired, shareAfter } = show(inMs(2000));
    await shareAfter(1000);
    // Replaced halfway. The later 5 seconds pass the first target too, which must no longer be
    // reported.
    departure.set(inMs(10_000));
    expect(await shareAfter(0)).toBe(0);
    expect(await shareAfter(5000)).toBe(0.5);
    expect(expired).not.toHaveBeenCalled();
  });
});
