import { computed, Directive, inject, input, output, signal, type Signal } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';

export interface EditAccess {
  readOnly: boolean;
}

let frameCount = 0;

/** What both frames of form fields share. A frame asks before a certified field is opened, but changes nothing itself. */
@Directive()
export abstract class FieldFrame {
  private readonly toaster = inject(ToasterService);
  private readonly i18n = inject(I18nService);
  private readonly config = inject(ConfigService);

  readonly label = input<string | null>();
  /** Pixels. */
  readonly iconSize = input<number | null>();
  /** A text at the end of the field that can be pressed. */
  readonly caption = input<string | null>();
  /** A hint below the field. */
  readonly description = input<string | null>();
  /** The attribute is certified. */
  readonly isProtected = input<boolean | null>();
  /** The attribute is certified and may not be edited. */
  readonly isLocked = input<boolean | null>();
  readonly isDeletable = input<boolean | null>();
  /** Names the reason why the field is locked. */
  readonly lockClickTradKey = input<string | null>();
  readonly withExpand = input<boolean | null>();
  readonly withVisibilityToggle = input<boolean | null>();
  readonly disabled = input<boolean | null>();
  /** What a button at the end of the field began is on its way. */
  readonly isWaiting = input<boolean | null>();
  /** Sides that touch another field. */
  readonly squaredSide = input<('left' | 'right')[]>([]);

  readonly onEditAccessChange = output<EditAccess>();
  /** The frame hides nothing itself: the caller changes the type of its input. */
  readonly onInputContentVisibilityToggle = output<boolean>();
  readonly onCaptionClick = output();
  readonly onStartClick = output();
  readonly onArrowClick = output();
  readonly deleteClicked = output();

  /** The input inside is called by the visible label. */
  readonly labelId = `field-label-${frameCount++}`;
  readonly descriptionId = `${this.labelId}-description`;

  protected abstract readonly labelIcon: Signal<Icon | null | undefined>;
  protected abstract readonly lockToastMs: number;
  protected readonly iconEnum = IconEnum;
  protected readonly isContentVisible = signal(true);
  protected readonly canUnlock = computed(() => this.isProtected() && !this.isLocked());
  protected readonly showEndElement = computed(
    () =>
      this.withExpand() ||
      this.withVisibilityToggle() ||
      this.canUnlock() ||
      this.isDeletable() ||
      this.isLocked() ||
      !!this.caption(),
  );

  protected toggleVisibility(): void {
    this.isContentVisible.update((isVisible) => !isVisible);
    this.onInputContentVisibilityToggle.emit(this.isContentVisible());
  }

  protected handleLockClick(): void {
    const content = this.i18n.instant(this.lockClickTradKey() || 'account.toasterCertif');
    this.toaster.enabled({ content, time: this.lockToastMs });
  }

  protected handleProtectedClick(): void {
    this.toaster.enabled({
      id: 'manage-field',
      content: 'account.toasterCertifiedField',
      type: ToastType.CONFIRM,
      priority: 2,
      time: null,
      image: this.config.getConfig('global.image.zibo').ZIBO_ASK,
      actions: [
        { text: 'other.no', callback: () => this.onEditAccessChange.emit({ readOnly: true }) },
        { text: 'other.yes', callback: () => this.onEditAccessChange.emit({ readOnly: false }) },
      ],
    });
  }
}
