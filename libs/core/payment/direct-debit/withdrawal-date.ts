import { DateTime } from 'luxon';

/** Returns the next date after today with this day of the month, in the shop's format. */
export function findWithdrawalDate(day: number, today: DateTime = DateTime.local()): string {
  const month = day <= today.day ? today.startOf('month').plus({ months: 1 }) : today;
  return month.set({ day }).toFormat('MM-dd-yyyy');
}
