/*
 * Checks the share calculations and the countdown against a fake clock, which moves only when a
 * test advances it. Times are built relative to that clock inside each test, so the shares come
 * out exact and `toBe` can compare them.
 */
import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { RuledTicket } from '@core/tickets/rules/ticket-rules';
import { getSpanShare, getTicketShare } from './time-left';
import { DsTimeLeftComponent } from './time-left.component';

beforeEach(() => vi.useFakeTimers({ now: new Date('2026-03-18T08:00:00Z') }));
afterEach(() => vi.useRealTimers());

const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();

it.each([
  ['a quarter after 15 of 60 minutes', -15, 45, 0.25],
  ['all after its end', -60, -1, 1],
  ['unknown without an end', -15, undefined, undefined],
  ['unknown before the first validation', undefined, 45, undefined],
])('computes how much of a ticket’s time has passed: %s', (_, first, end, share) => {
  // `&&` passes an undefined time on as undefined. It would pass on minute 0 as 0 too, so the rows
  // need other numbers.
  const ticket = {
    dateFrom: inMinutes(-600),
    dateUntil: end && inMinutes(end),
    firstValidation: first && { createdAt: inMinutes(first) },
  } as unknown as RuledTicket;
  expect(getTicketShare(ticket)).toBe(share);
});

it('computes how much of a period has passed', () => expect(getSpanShare(inMinutes(-30), inMinutes(10))).toBe(0.75));

it('counts down 30 seconds, and reports after five seconds and at the end', async () => {
  const told: string[] = [];
  // The interval of one second matters: the reminder goes out only if an update finds exactly 25
  // seconds left.
  const fixture = TestBed.createComponent(DsTimeLeftComponent, {
    bindings: [
      inputBinding('type', () => 'timer'),
      inputBinding('size', () => 40),
      inputBinding('refreshData', () => true),
      inputBinding('intervalTime', () => 1000),
      outputBinding('callbackReminder', () => told.push('reminder')),
      outputBinding('callbackExpired', () => told.push('expired')),
    ],
  });
  const textAfter = async (seconds: number) => {
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).textContent?.trim();
  };
  // The waits add up to 0, 10 and 40 seconds. The last goes 10 seconds past the end, so a timer
  // that kept running would report "expired" again.
  expect([await textAfter(0), await textAfter(10), await textAfter(30)]).toEqual(['30s', '20s', '0s']);
  expect(told).toEqual(['reminder', 'expired']);
});
