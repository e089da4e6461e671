import { Injectable, Pipe, type PipeTransform } from '@angular/core';

/** Writes an IBAN as in print, in capitals and in groups of four. */
export const formatIban = (iban: string | null | undefined): string =>
  (iban ?? '')
    .replace(/[^a-z0-9]/gi, '')
    .toUpperCase()
    .replace(/.{4}(?=.)/g, '$& ');

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'ibanFormatter' })
export class IbanFormatterPipe implements PipeTransform {
  readonly transform = formatIban;
}
