import { inject, Pipe, type PipeTransform } from '@angular/core';
import { PriceService } from './price.service';

/** Writes an amount, which is in major units such as euros. */
@Pipe({ name: 'price' })
export class PricePipe implements PipeTransform {
  private readonly prices = inject(PriceService);

  transform(...price: Parameters<PriceService['format']>): string | null {
    return this.prices.format(...price);
  }
}
