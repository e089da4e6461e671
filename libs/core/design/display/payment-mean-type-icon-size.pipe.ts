import { Pipe, type PipeTransform } from '@angular/core';

const sizes = ['fa-2x', 'fa-2x', 'fa-2x', 'fa-3x', 'fa-3x'];

/** The class that gives a payment method's icon its size. */
@Pipe({ name: 'paymentMeanTypeIconSize' })
export class PaymentMeanTypeIconSizePipe implements PipeTransform {
  transform(type: number): string {
    return sizes[type] ?? '';
  }
}
