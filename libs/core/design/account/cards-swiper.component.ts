import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CardState } from '@core/api/schema.generated';
import { DsSpinnerComponent } from '@core/design/buttons/ds-spinner.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { MobilityCard, UserState } from '@core/foundation/passenger/user-state';

const RIBBONS: Partial<Record<CardState, string>> = {
  [CardState.PENDING]: 'account.cards.pending',
  [CardState.DISABLED]: 'account.cards.disabled',
};

/** The face of a mobility card. Below a card in use there is a button to disable it. */
@Component({
  selector: 'app-ds-cards-swiper',
  imports: [DsSpinnerComponent, IconComponent, TranslatePipe],
  templateUrl: './cards-swiper.component.html',
  styleUrl: './cards-swiper.component.scss',
})
export class DsCardsSwiperComponent {
  readonly card = input<MobilityCard | null>();
  /** The passenger whose name stands on the card. */
  readonly user = input<Pick<UserState, 'firstName' | 'lastName'> | null>();
  /** Whether the card is being disabled. */
  readonly isLeaving = input(false);

  readonly deleteCard = output<MobilityCard>();

  protected readonly iconEnum = IconEnum;
  protected readonly ribbon = computed(() => RIBBONS[this.card()?.state as CardState]);
  protected readonly isInUse = computed(() => this.card()?.state === CardState.ENABLED);
  protected readonly isDisabled = computed(() => this.card()?.state === CardState.DISABLED);
}
