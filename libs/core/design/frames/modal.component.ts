import { NgTemplateOutlet } from '@angular/common';
import { afterEveryRender, Component, ElementRef, inject, input, output } from '@angular/core';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { nameDialog } from '@core/foundation/modals/name-dialog';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { findTitle } from '@core/foundation/navigation/focus-title';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { RedirectionButton } from './redirection-button';

/** How far a finger has to move down to close a sheet, in pixels. */
const SWIPE_DOWN = 100;

/**
 * The frame of every sheet. Its buttons stand above the sheet, on the darkened page. A screen reader announces the sheet by the
 * heading in it.
 */
@Component({
  selector: 'app-modal',
  imports: [IconComponent, IonContent, NgTemplateOutlet, TranslatePipe],
  templateUrl: './modal.component.html',
  styleUrl: './modal.component.scss',
  host: { '(touchstart)': 'startSwipe($event)', '(touchend)': 'endSwipe($event)' },
})
export class ModalComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly sheet = thisSheet();

  /** Whether a swipe down closes the sheet. On an iPhone, a hint says so. */
  readonly withTuto = input<boolean | string | null>();
  /** Whether the content is wrapped in an `ion-content`. False if it has a scrolling area of its own. */
  readonly withIonContent = input<boolean | null>(true);
  readonly closeButton = input<boolean | null>(true);
  readonly redirectionButton = input<RedirectionButton>({ display: false });

  readonly dismissed = output();

  protected readonly iconEnum = IconEnum;
  protected readonly isIos = inject(DeviceService).getPlatformDevice() === PlatformEnum.IOS;

  private swipeStartY: number | null = null;

  constructor() {
    // Repeated after every render: the heading may appear late, and changes with each step of a sheet.
    afterEveryRender({ read: () => this.nameSheet() });
  }

  dismiss(): Promise<void> {
    this.dismissed.emit();
    return this.sheet.close();
  }

  private nameSheet(): void {
    nameDialog(this.host.closest('ion-modal'), findTitle(this.host)?.textContent.trim() ?? '');
  }

  /** Remembers where a touch begins. Not in a scrolled area, where a swipe down scrolls back to the top. */
  protected startSwipe(event: TouchEvent): void {
    const isScrolled = event.composedPath().some((place) => place instanceof Element && place.scrollTop > 0);
    this.swipeStartY = this.withTuto() && !isScrolled ? event.changedTouches[0].clientY : null;
  }

  protected endSwipe(event: TouchEvent): void {
    if (this.swipeStartY === null) return;
    if (event.changedTouches[0].clientY - this.swipeStartY > SWIPE_DOWN) void this.dismiss();
  }
}
