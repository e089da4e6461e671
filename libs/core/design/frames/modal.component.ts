import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, input, output } from '@angular/core';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '../icons/icon-enum';
import { IconComponent } from '../icons/icon.component';
import type { RedirectionButton } from './redirection-button';

/** The frame of every sheet: its buttons stand above the paper, on the darkened page. */
@Component({
  selector: 'app-modal',
  imports: [IconComponent, IonContent, NgTemplateOutlet, TranslatePipe],
  templateUrl: './modal.component.html',
  styleUrl: './modal.component.scss',
})
export class ModalComponent {
  private readonly modals = inject(ModalController);

  readonly withTuto = input<boolean | string | null>();
  /** False: the content brings its own scrolling area. */
  readonly withIonContent = input<boolean | null>(true);
  readonly closeButton = input<boolean | null>(true);
  readonly redirectionButton = input<RedirectionButton>({ display: false });

  readonly dismissed = output();

  protected readonly iconEnum = IconEnum;
  protected readonly isIos = inject(DeviceService).getPlatformDevice() === PlatformEnum.IOS;

  dismiss(): Promise<boolean> {
    this.dismissed.emit();
    return this.modals.dismiss({ dismissed: true });
  }
}
