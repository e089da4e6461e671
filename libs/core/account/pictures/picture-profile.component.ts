import { Component, computed, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { IconEnum } from '../../design/icons/icon-enum';
import { IconComponent } from '../../design/icons/icon.component';
import { UserService } from '../../identity/user/user.service';

/** The signed-in passenger's picture, in a circle. */
@Component({
  selector: 'app-picture-profile',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (!isConnected()) {
      <app-icon [icon]="icons.FAR.faUserCircle" />
    } @else if (picture()) {
      <img alt="profile picture" [src]="picture()" />
    } @else {
      <app-icon class="camera" [icon]="icons.FAR.faCameraRetro" />
      <p>{{ 'specific.aubrane.modal.vosca.screen2.picture' | translate }}</p>
    }
  `,
  styleUrl: './picture-profile.component.scss',
  host: {
    '[style.width]': 'width()',
    '[style.height]': 'height()',
    '[style.border]': 'withBorder() ? "2px solid " + colorBorder() : null',
  },
})
export class PictureProfileComponent {
  private readonly users = inject(UserService);

  readonly width = input('125px');
  readonly height = input('125px');
  readonly withBorder = input(false);
  readonly colorBorder = input('white');
  /** Without one, a passenger who has no picture is asked for it. */
  readonly withDefaultPicture = input(true);
  /** Sent after each load; the default picture counts. */
  readonly userHaveProfilePicture = output<boolean>();

  protected readonly icons = IconEnum;
  protected readonly picture = signal<string | null>(null);
  protected readonly isConnected = computed(() => !!this.users.current());

  constructor() {
    this.users
      .getPictureState()
      .pipe(
        switchMap(() => this.users.getProfilPicture(this.withDefaultPicture())),
        takeUntilDestroyed(),
      )
      .subscribe((picture) => {
        this.picture.set(picture);
        this.userHaveProfilePicture.emit(!!picture);
      });
  }
}
