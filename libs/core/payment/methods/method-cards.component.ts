/*
 * Defines one tile per payment method, each of which binds a state service to the shared behaviour
 * of MethodCard. The base class takes the icon, the name and the accessibility from that service,
 * and a tile overrides only what it shows differently. Configs refer to the tiles by class name
 * through describeMethod, which imports them on demand, so a renamed class must be renamed there
 * too.
 */
import { Component, inject } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { CbService } from '@core/payment/card/cb.service';
import { AppleService, GoogleService } from '@core/payment/device-pay/device-wallet.service';
import { DebitService } from '@core/payment/direct-debit/debit.service';
import { MaxitService, OrangeMoneyService, WaveService } from '@core/payment/mobile-money/mobile-money.service';
import { JackpotService } from '@core/payment/wallet/jackpot.service';
import { MethodCard } from './method-card.base';

// The tiles share one file, since they are always shown together.

@Component({ selector: 'app-cb-card', imports: [IconComponent], templateUrl: './card.html', styleUrl: './card.scss' })
export class CbCardComponent extends MethodCard {
  protected readonly method = inject(CbService);
}

@Component({ selector: 'app-jackpot-card', imports: [IconComponent], templateUrl: './card.html', styleUrl: './card.scss' })
export class JackpotCardComponent extends MethodCard {
  /**
   * Must come before the text below, which reads it while the object is being built.
   */
  protected readonly method = inject(JackpotService);
  /** The name with the wallet's balance. */
  protected override readonly text = this.method.$label;
}

/**
 * Shows the plain name, even once an account is entered: the label with the last two characters of
 * the IBAN isn't used here.
 */
@Component({ selector: 'app-debit-card', imports: [IconComponent], templateUrl: './card.html', styleUrl: './card.scss' })
export class DebitCardComponent extends MethodCard {
  protected readonly method = inject(DebitService);
}

@Component({ selector: 'app-wave-card', imports: [IconComponent], templateUrl: './card.html', styleUrl: './card.scss' })
export class WaveCardComponent extends MethodCard {
  protected readonly method = inject(WaveService);
}

@Component({ selector: 'app-orange-money-card', imports: [IconComponent], templateUrl: './card.html', styleUrl: './card.scss' })
export class OrangeMoneyCardComponent extends MethodCard {
  protected readonly method = inject(OrangeMoneyService);
}

@Component({ selector: 'app-maxit-card', imports: [IconComponent], templateUrl: './card.html', styleUrl: './card.scss' })
export class MaxitCardComponent extends MethodCard {
  protected readonly method = inject(MaxitService);
  /**
   * Replaces the icon that the base class would take from the service.
   */
  protected override readonly icon = () => IconEnum.FAC.MAXIT;
}

/**
 * Stays grey on other platforms than iOS, where the service reports the wallet as not accessible.
 */
@Component({ selector: 'app-apple-pay-card', imports: [IconComponent], templateUrl: './card.html', styleUrl: './card.scss' })
export class ApplePayCardComponent extends MethodCard {
  protected readonly method = inject(AppleService);
}

/**
 * Has its own template because this service's icon is the path of an image, which goes straight
 * into the img element.
 */
@Component({
  selector: 'app-google-pay-card',
  template: `<img alt="" [src]="method.PAYMENT_METHOD_ICON" /> {{ text() }}`,
  styleUrl: './card.scss',
})
export class GooglePayCardComponent extends MethodCard {
  protected readonly method = inject(GoogleService);
}
