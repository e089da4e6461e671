import { Pipe, type PipeTransform } from '@angular/core';
import type { Duration } from 'luxon';

/** Writes a duration as "1d 2h 5min", without seconds and without parts that are zero. */
export function formatDuration(duration: Duration): string {
  const minutes = Math.floor(Math.abs(Math.floor(duration.toMillis() / 1000)) / 60);
  const parts: [number, string][] = [
    [Math.floor(minutes / 1440), 'd'],
    [Math.floor(minutes / 60) % 24, 'h'],
    [minutes % 60, 'min'],
  ];
  return parts.flatMap(([count, unit]) => (count ? [count + unit] : [])).join(' ');
}

@Pipe({ name: 'durationHourFormat' })
export class DurationHourFormatPipe implements PipeTransform {
  readonly transform = formatDuration;
}
