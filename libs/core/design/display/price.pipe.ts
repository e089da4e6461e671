import { CurrencyPipe } from '@angular/common';
import { inject, Pipe, type PipeTransform } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';

type Display = 'code' | 'symbol' | 'symbol-narrow' | string | boolean;

/** An amount in major units, such as euros. */
@Pipe({ name: 'price' })
export class PricePipe implements PipeTransform {
  private readonly config = inject(ConfigService);
  private readonly currencies = new CurrencyPipe(this.config.getConfig('global.locale'));

  transform(amount: number | string | null | undefined, currency?: unknown, display: Display = 'symbol'): string | null {
    const code = (typeof currency === 'string' && currency) || this.config.getConfig('global.currency');
    const isCfaFranc = code.toUpperCase() === 'XOF';
    const price = this.currencies.transform(amount, code.toUpperCase(), display, isCfaFranc ? '1.0-0' : '1.2-2');
    return isCfaFranc && price ? price.replace('F\u202fCFA', 'F') : price;
  }
}
