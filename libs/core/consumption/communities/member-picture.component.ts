/*
 * Shows a passenger's picture in a circle, or an icon as long as there is none. Visibility drives
 * the loading: it sets a flag that stays on, the flag releases the user's id to the resource, and
 * the resource asks the community service for the picture.
 */
import { Component, inject, input, linkedSignal, resource } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { inView } from '@core/foundation/device/in-view.base';
import { CommunityService } from './community.service';

/** Picture of another passenger, loaded once it comes into view: a community may have a hundred members. */
@Component({
  selector: 'app-member-picture',
  imports: [IconComponent],
  template: `
    @if (picture.value(); as picture) {
      <img alt="" [src]="picture" />
    } @else {
      <app-icon [icon]="icon" />
    }
  `,
  styles: `
    :host {
      display: grid;
      flex: none;
      place-items: center;
      width: var(--size, 44px);
      height: var(--size, 44px);
      overflow: hidden;
      border-radius: 50%;
      background: var(--yd-light-primary);
      color: var(--yd-primary);
      font-size: calc(var(--size, 44px) * 0.6);
    }
    img {
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class MemberPictureComponent {
  private readonly communities = inject(CommunityService);

  readonly userId = input.required<string>();

  protected readonly icon = IconEnum.FAS.faUser;
  /**
   * Stays true after the first sight, because the former value is carried over. Following inView
   * directly would drop the picture on scrolling away and load it again on return.
   */
  private readonly wasSeen = linkedSignal<boolean, boolean>({
    source: inView(),
    computation: (isInView, former) => isInView || !!former?.value,
  });
  readonly picture = resource({
    // With undefined as params, a resource stays idle and doesn't call its loader. Once seen, a
    // change of userId loads the new passenger's picture at once.
    params: () => (this.wasSeen() ? this.userId() : undefined),
    loader: ({ params }) => this.communities.getProfilePicture(params),
  });
}
