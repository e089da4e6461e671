import { CurrencyPipe } from '@angular/common';
import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';

/** Writes amounts for services. Templates use the pipe `price`. */
@Service()
export class PriceService {
  private readonly config = inject(ConfigService);
  private readonly currencies = new CurrencyPipe(this.config.getConfig('global.locale'));

  /** `amount` is in major units, such as euros. `display` is an option of Angular's currency pipe. */
  format(amount: number | string | null | undefined, currency?: unknown, display: string | boolean = 'symbol'): string | null {
    const code = (typeof currency === 'string' && currency) || this.config.getConfig('global.currency');
    const isCfaFranc = code.toUpperCase() === 'XOF';
    const price = this.currencies.transform(amount, code.toUpperCase(), display, isCfaFranc ? '1.0-0' : '1.2-2');
    return isCfaFranc && price ? price.replace('F\u202fCFA', 'F') : price;
  }
}
