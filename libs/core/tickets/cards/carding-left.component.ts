/*
 * Draws a fixed 42-pixel tile whose content depends on `type`. Each kind reads its own inputs and
 * ignores those of the others, so a parent sets `type` together with the inputs of that kind.
 * Without a type, or with `DETAIL`, the tile is empty but still takes its space in the card.
 */
import { Component, input } from '@angular/core';
import { DsTimeLeftComponent } from './time-left.component';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';
import type { RuledTicket } from '@core/tickets/rules/ticket-rules';
import { CardingType } from './carding-type';

/** The square on the left of a card: an icon, a picture or a ring. */
@Component({
  selector: 'app-ds-carding-left',
  imports: [DsTimeLeftComponent, IconComponent],
  template: `
    @switch (type()) {
      @case (types.ICON) {
        <app-icon [icon]="icon()" [style.color]="iconColor()" />
      }
      @case (types.IMAGE) {
        <img [src]="image()" [alt]="imageAlt()" [class]="typeImage()" />
      }
      @case (types.TIMELEFT) {
        <app-ds-time-left
          color="var(--yd-back)"
          colorDone="var(--yd-back)"
          [ticket]="item()"
          [size]="24"
          [stroke]="3"
          [refreshData]="refreshData()"
        />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      flex: none;
      width: 42px;
      height: 42px;
      margin-left: -6px;
      border-radius: 12px;
      font-size: 24px;
      place-items: center;
    }
    img {
      width: 80%;
      height: 80%;
      object-fit: contain;
    }
    .grayscale {
      opacity: 0.5;
      filter: grayscale(1);
    }
  `,
  host: { '[style.background]': 'background()' },
})
export class DsCardingLeftComponent {
  readonly type = input<CardingType>();
  readonly background = input<string>();
  readonly icon = input<Icon>();
  readonly iconColor = input<string>();
  readonly image = input<string>();
  /**
   * The empty default marks the picture as decoration, which screen readers skip.
   */
  readonly imageAlt = input('');
  /** CSS class of the picture: "grayscale" for something that isn't available. */
  readonly typeImage = input('');
  /** The ticket whose time the ring shows. */
  readonly item = input<RuledTicket>();
  /**
   * Only counts for `TIMELEFT`. The ring is then redrawn once a minute, its default interval,
   * until the ticket is completed.
   */
  readonly refreshData = input(false);

  /**
   * A template sees only the members of its class, so the enum needs a field here.
   */
  protected readonly types = CardingType;
}
