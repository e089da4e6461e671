import { Directive, output, signal, type OnInit } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import type { MethodState } from './method-state.base';

/** A payment method's tile. Grey until the method is known to be usable for this passenger on this device. */
@Directive({ host: { '[class.disabled]': 'isDisabled()', '(click)': 'handleClick.emit()' } })
export abstract class MethodCard implements OnInit {
  protected abstract readonly method: MethodState;

  readonly handleClick = output();

  protected readonly isDisabled = signal(true);
  protected readonly icon = (): Icon => this.method.PAYMENT_METHOD_ICON;
  protected readonly text = (): string => this.method.$name();

  async ngOnInit(): Promise<void> {
    this.isDisabled.set(!(await this.method.isAccessible()));
  }
}
