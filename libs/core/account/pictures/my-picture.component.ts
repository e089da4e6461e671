import { afterNextRender, Component, computed, ElementRef, inject, Injector, input, signal, type OnInit } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ImageCropperComponent, type CropperPosition, type ImageCroppedEvent } from 'ngx-image-cropper';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { EnvService } from '@core/foundation/environment/env.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { SentryService } from '@core/foundation/errors/sentry.service';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { captureSubtitle, captureTitle } from './capture-texts';
import { compressPicture } from './compress-picture';
import { DocumentCaptureType, type CaptureType } from './document-capture-type';

/**
 * Initial cropping frame for a face, in pixels. Documents start without one, or a hasty tap would send only a part of the page.
 */
const FIRST_FRAME: CropperPosition = { x1: 73, y1: 75, x2: 223, y2: 225 };

/** Lets the passenger crop a picture, then hands it over to be sent and closes without waiting for that. */
@Component({
  selector: 'app-my-picture',
  imports: [DsButtonComponent, ImageCropperComponent, ModalComponent, SpinnerComponent, TranslatePipe],
  templateUrl: './my-picture.component.html',
  styleUrl: './my-picture.component.scss',
})
export class MyPictureComponent implements OnInit {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly sheet = thisSheet();
  private readonly toaster = inject(ToasterService);
  private readonly users = inject(UserService);
  private readonly reports = inject(SentryService);

  readonly type = input.required<CaptureType>();
  readonly file = input.required<File>();
  /** Receives a profile picture; any other picture goes to `addDocument`. */
  readonly changePicture = input<(picture: string) => Promise<unknown>>();
  readonly addDocument = input<(picture: string, type: CaptureType) => Promise<unknown>>();

  protected readonly iconEnum = IconEnum;
  protected readonly loadPicture = signal(true);
  protected readonly picture = signal('');
  protected readonly frame = signal<CropperPosition | undefined>(undefined);
  private readonly croppedImage = signal('');
  private isSubmitted = false;

  protected readonly title = computed(() => captureTitle(this.type()));
  protected readonly subtitle = computed(() => captureSubtitle(this.type()));
  protected readonly isProfile = computed(() => this.type() === DocumentCaptureType.PROFILE_PICTURE);

  constructor() {
    const { statusBar, lightContent } = inject(EnvService).getEnv();
    inject(StatusbarService).setStatusBar(statusBar, lightContent, true);
  }

  async ngOnInit(): Promise<void> {
    try {
      const picture = await compressPicture(this.file());
      this.croppedImage.set(picture);
      this.picture.set(picture);
    } catch (error) {
      console.error(error);
      await this.refuseFile(error);
    }
  }

  protected startCropping(): void {
    this.loadPicture.set(false);
    // The cropper labels its frame, which the arrow keys move, but gives it no role. An element without a role can't have a
    // label.
    const nameFrame = () => this.host.querySelector('.ngx-ic-cropper')?.setAttribute('role', 'application');
    afterNextRender(nameFrame, { injector: this.injector });
    if (this.isProfile()) this.frame.set(FIRST_FRAME);
  }

  protected keep({ base64 }: ImageCroppedEvent): void {
    if (base64) this.croppedImage.set(base64);
  }

  protected async goBack(): Promise<void> {
    await this.sheet.close();
  }

  /** Hands over the picture once, even if the passenger taps again while the sheet closes. */
  protected async submit(): Promise<void> {
    if (this.isSubmitted) return;
    this.isSubmitted = true;
    // Both functions show a toast with the outcome themselves.
    void (this.isProfile()
      ? this.changePicture()?.(this.croppedImage())
      : this.addDocument()?.(this.croppedImage(), this.type()));
    if (this.isProfile()) this.users.setPictureState(Math.floor(Date.now() / 1000));
    await this.sheet.close();
  }

  /** Closes the sheet if the file is no picture, or one that this phone can't read. */
  protected async refuseFile(error: unknown = 'It has no size'): Promise<void> {
    if (this.isProfile()) void this.report(error);
    this.toaster.enabled({ content: 'errors.picture.unreadable' });
    await this.sheet.close();
  }

  private async report(error: unknown): Promise<void> {
    const former = await this.users.getProfilPicture(false).catch(() => null);
    const message = former ? 'CHANGE_PICTURE' : 'ADD_PICTURE';
    this.reports.sendEvent('Picture capture fail', { message, error: String(error) });
  }
}
