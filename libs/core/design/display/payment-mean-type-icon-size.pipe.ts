import { Pipe, type PipeTransform } from '@angular/core';

const sizes = ['fa-2x', 'fa-2x', 'fa-2x', 'fa-3x', 'fa-3x'];

/** Returns the CSS class that sets the size of a payment method's icon. */
@Pipe({ name: 'paymentMeanTypeIconSize' })
export class PaymentMeanTypeIconSizePipe implements PipeTransform {
  transform(type: number): string {
    return sizes[type] ?? '';
  }
}
