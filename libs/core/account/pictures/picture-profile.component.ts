/*
 * Shows the signed-in passenger's picture and lets them replace it. Each change of the picture
 * state or of `withDefaultPicture` loads the picture anew and reports whether there is one. For a
 * replacement, control goes from the file chooser, behind a camera permission, to the cropping
 * sheet, which calls back `changePicture` with the cropped result. That function uploads the
 * picture through the changes service and, once a look at the backend finds a new one, asks the
 * user service to renew it.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { combineLatest, switchMap } from 'rxjs';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { CameraPermissionService } from '@core/foundation/device/camera-permission.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { DefaultImages } from '@core/foundation/patterns/constants';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { DocumentCaptureType } from './document-capture-type';
import { MY_PICTURE } from './my-picture.sheet';

/** The signed-in passenger's round picture; where `canModify` is set, a tap changes it. */
@Component({
  selector: 'app-picture-profile',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './picture-profile.component.html',
  styleUrl: './picture-profile.component.scss',
})
export class PictureProfileComponent {
  private readonly session = inject(TokenStoreService);
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly camera = inject(CameraPermissionService);
  private readonly modals = inject(ModalService);
  private readonly sheet = thisSheet();
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);

  readonly canModify = input<boolean | null>(false);
  /** CSS lengths. */
  readonly width = input('125px');
  readonly height = input('125px');
  readonly withBorder = input<boolean | null>(false);
  readonly colorBorder = input('white');
  /** Whether a passenger without a picture sees the default one. If not, they are invited to take one. */
  readonly withDefaultPicture = input(true);

  /** Emits after each load whether there is a picture; the default one counts. */
  readonly userHaveProfilePicture = output<boolean>();

  protected readonly iconEnum = IconEnum;
  protected readonly picture = signal<string | null>(null);
  protected readonly isSignedIn = computed(() => !!this.session.owner());
  /**
   * Outside the native app this starts as true, so the first click may open the chooser without
   * being held back.
   */
  private isAllowed = !inject(DeviceService).isNative;

  constructor() {
    // The state's value is ignored: it serves only as a signal to load again. `switchMap` drops
    // the result of a load that a newer one has overtaken, so an old picture can't replace a new
    // one.
    combineLatest([toObservable(this.withDefaultPicture), this.users.getPictureState()])
      .pipe(
        switchMap(([withDefault]) => this.users.getProfilPicture(withDefault)),
        takeUntilDestroyed(),
      )
      .subscribe((picture) => {
        this.picture.set(picture);
        this.userHaveProfilePicture.emit(!!picture);
      });
  }

  /** Opens the file chooser. On a phone, asks for the camera's permission first. */
  protected async openChooser(event: Event): Promise<void> {
    const wasAllowed = this.isAllowed;
    // This must happen before the first `await`: by the time the permission is answered, the
    // browser would already have carried out the click.
    if (!wasAllowed) event.preventDefault();
    this.isAllowed = await this.camera.ask();
    if (this.isAllowed) {
      // Makes up for the click that was held back. By now `isAllowed` is true, so if this click
      // arrives here again, it isn't prevented a second time.
      if (!wasAllowed) (event.target as HTMLInputElement).click();
      return;
    }
    await this.sheet.close();
    this.toaster.enabled({ content: 'errors.picture.autorisationDenied' });
  }

  protected async choose({ target }: Event): Promise<void> {
    const chooser = target as HTMLInputElement;
    const file = chooser.files?.[0];
    // Covers a chooser closed without a choice as well as a file of zero bytes.
    if (!file?.size) return;
    chooser.value = ''; // the same file can be chosen again
    await this.modals.ask(MY_PICTURE, { type: DocumentCaptureType.PROFILE_PICTURE, file, changePicture: this.changePicture });
  }

  /**
   * An arrow function, because the sheet calls it on its own and `this` must still be this
   * component.
   */
  private readonly changePicture = async (picture: string): Promise<void> => {
    // Both are taken before the first `await`, so they belong to the passenger who chose the
    // picture, even if the session changes during the upload.
    const [isSameUser, id] = [this.session.followSession(), this.session.owner()];
    const former = await this.users.getProfilPicture();
    await this.changes.make({
      what: 'profile picture',
      // Gives false if the session has changed while the token was fetched, or if the upload
      // returns nothing truthy.
      send: async () => {
        const { access_token } = await this.auth.getToken();
        // The token may belong to the next passenger.
        return isSameUser() && !!(await this.users.setProfilPicture(picture, access_token));
      },
      // Tells from the backend whether the upload arrived. A picture counts as new only if it is
      // neither the former one nor the default: if the passenger had none and the default still
      // comes back, the answer is false and nothing is renewed.
      look: async () => {
        const now = await this.users.getOtherUserProfilPicture(id);
        const isNew = ![former, DefaultImages.DEFAULT.AVATAR_DEFAULT_IMAGE].includes(now);
        if (isNew) this.users.renewProfilPicture();
        return isNew;
      },
      failed: { content: 'errors.picture.errorProfil' },
    });
  };
}
