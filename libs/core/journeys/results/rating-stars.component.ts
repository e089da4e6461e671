/*
 * Turns a rating into full, half and empty stars, drawn in that order. The stars are hidden from
 * screen readers, so a parent that wants the rating read out has to give it as text.
 */
import { Component, computed, input } from '@angular/core';
import { RatingStarPipe } from '@core/design/display/rating-star.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { getDriverRating } from './driver-rating';

/** The rating of a driver, as stars. Nothing shows if there is none. */
@Component({
  selector: 'app-rating-stars',
  imports: [IconComponent, RatingStarPipe],
  template: `
    @if (driverRatingStars(); as stars) {
      @for (star of stars.full | ratingStar; track $index) {
        <app-icon [icon]="iconEnum.FAS.faStar" />
      }
      @for (star of stars.half | ratingStar; track $index) {
        <app-icon [icon]="iconEnum.FAS.faStarHalfStroke" />
      }
      @for (star of stars.empty | ratingStar; track $index) {
        <app-icon [icon]="iconEnum.FAL.falStar" />
      }
    }
  `,
  styles: `
    :host {
      flex: none;
      color: var(--yd-secondary);
      font-size: 18px;
      white-space: nowrap;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class RatingStarsComponent {
  readonly rating = input<number | null>();

  /**
   * Templates reach only members of the class, so the imported enum needs a field here.
   */
  protected readonly iconEnum = IconEnum;
  /**
   * Recomputed only when the rating changes. A falsy result leaves the template's outer block
   * empty.
   */
  protected readonly driverRatingStars = computed(() => getDriverRating(this.rating()));
}
