/*
 * Checks that the end of a ticket is noticed when the app comes back to the screen after a long
 * time, without new data for the ticket.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { provideTranslateService } from '@ngx-translate/core';
import { TicketDatesComponent } from './ticket-dates.component';

// One hour before the ticket ends at 22:50 UTC.
beforeEach(() => vi.useFakeTimers({ now: new Date('2026-03-18T21:50:00Z') }));
afterEach(() => vi.useRealTimers());

it('shows an open ticket as expired as soon as the app returns', () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const ticket = { dateUntil: '2026-03-18T22:50:00Z', firstValidation: {} } as Ticket;
  const fixture = TestBed.createComponent(TicketDatesComponent, { bindings: [inputBinding('ticket', () => ticket)] });
  const isOver = () => {
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).textContent?.includes('tickets.validation.expired');
  };
  expect(isOver()).toBe(false);
  // Now 7 hours and 20 minutes past the end. Setting the time fires no timers, so the event below
  // has to bring the news.
  vi.setSystemTime(new Date('2026-03-19T06:10:00Z'));
  document.dispatchEvent(new Event('visibilitychange'));
  expect(isOver()).toBe(true);
});
