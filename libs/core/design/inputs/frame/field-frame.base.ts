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

/**
 * Base of the two frames around form fields. Before a certified field is opened, it asks the passenger; the caller then opens the
 * field.
 */
@Directive()
export abstract class FieldFrame {
  private readonly toaster = inject(ToasterService);
  private readonly i18n = inject(I18nService);
  private readonly config = inject(ConfigService);

  readonly label = input<string | null>();
  /** Pixels. */
  readonly iconSize = input<number | null>();
  /** Text of a button at the end of the field. */
  readonly caption = input<string | null>();
  /** A hint below the field. */
  readonly description = input<string | null>();
  /** Whether the attribute is certified. */
  readonly isProtected = input<boolean | null>();
  /** Whether the attribute is certified and may not be edited. */
  readonly isLocked = input<boolean | null>();
  readonly isDeletable = input<boolean | null>();
  /** Translation key of the message that explains why the field is locked. */
  readonly lockClickTradKey = input<string | null>();
  readonly withExpand = input<boolean | null>();
  readonly withVisibilityToggle = input<boolean | null>();
  readonly disabled = input<boolean | null>();
  /** Whether an action that a button at the end of the field has started is under way. */
  readonly isWaiting = input<boolean | null>();
  /** Sides on which another field touches this one. They have no round corners. */
  readonly squaredSide = input<('left' | 'right')[]>([]);

  readonly onEditAccessChange = output<EditAccess>();
  /** Emits whether the passenger wants to see the content. The caller has to change the type of its input. */
  readonly onInputContentVisibilityToggle = output<boolean>();
  readonly onCaptionClick = output();
  readonly onStartClick = output();
  readonly onArrowClick = output();
  readonly deleteClicked = output();

  /** Id of the visible label, by which screen readers name the input. */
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
