import { Component, computed, input, linkedSignal, output } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';
import { DsSpinnerComponent } from './ds-spinner.component';

const ICON_PX = 20;

/** The main button. The caller translates its texts. */
@Component({
  selector: 'app-ds-button',
  imports: [IconComponent, DsSpinnerComponent],
  templateUrl: './button.component.html',
  styleUrl: './button.component.scss',
  host: { '[class.inert]': 'isInert()' },
})
export class DsButtonComponent {
  readonly text = input<string | null>();
  /** Name for screen readers, where the visible text doesn't say enough. */
  readonly label = input<string | null>();
  readonly subText = input<string | null>();
  readonly imageUrl = input<Icon | null>();
  readonly imagePosition = input<'left' | 'right' | null>();
  readonly hasLoader = input<boolean | null>(false);
  readonly iconSize = input<number | null>();
  readonly background = input<string | null>();
  readonly textColor = input<string | null>();
  /** Colour of a larger shadow, for a button that floats over the page. */
  readonly boxShadow = input<string | null>();
  readonly padding = input<string | null>();
  readonly borderRadius = input<string | null>();
  readonly opacity = input<number | null>();
  readonly disabled = input<boolean | null>(false);
  readonly height = input(50);
  readonly isSubmitBtn = input<boolean | null>(false);

  readonly clickElement = output();

  /**
   * Whether a spinner has been shown. The text that follows it then unfolds, since the button is still as narrow as the spinner.
   */
  protected readonly hadLoader = linkedSignal<boolean, boolean>({
    source: () => !!this.hasLoader(),
    computation: (hasLoader, former) => hasLoader || !!former?.value,
  });
  protected readonly isInert = computed(() => !!this.hasLoader() || !!this.disabled());
  protected readonly ink = computed(() => this.textColor() || (this.background() ? 'var(--yd-white)' : null));
  protected readonly iconPx = computed(() => this.iconSize() || ICON_PX);
  protected readonly spokenName = computed(() => this.label() || (this.hasLoader() ? this.text() : null));
  protected readonly shadow = computed(() => {
    const color = this.boxShadow();
    return color ? `0 20px 50px 0 ${color}` : null;
  });

  /**
   * Whether a press was just emitted and its effect isn't drawn yet. On a slow phone a double tap is quicker than the spinner:
   * its second tap is ignored.
   */
  private isSettling = false;

  /**
   * Emits `clickElement`, unless the button is inert. An inert button isn't `disabled` in HTML, so that it keeps the focus: the
   * submit that a key press would cause is prevented here.
   */
  protected press(event: Event): void {
    if (this.isInert() || this.isSettling) {
      event.preventDefault();
      event.stopPropagation();
      return;
    }
    this.isSettling = true;
    this.clickElement.emit();
    setTimeout(() => (this.isSettling = false));
  }
}
