import { DateTime } from 'luxon';

/** The next such day of a month after today, as the shop writes it. */
export function findWithdrawalDate(day: number, today: DateTime = DateTime.local()): string {
  const month = day <= today.day ? today.startOf('month').plus({ months: 1 }) : today;
  return month.set({ day }).toFormat('MM-dd-yyyy');
}
