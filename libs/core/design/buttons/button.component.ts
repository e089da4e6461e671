import { Component, computed, input, linkedSignal, output } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';
import { DsSpinnerComponent } from './ds-spinner.component';

const ICON_PX = 20;

/** The main button. Its texts are translated by the caller. */
@Component({
  selector: 'app-ds-button',
  imports: [IconComponent, DsSpinnerComponent],
  templateUrl: './button.component.html',
  styleUrl: './button.component.scss',
  host: { '[class.inert]': 'isInert()' },
})
export class DsButtonComponent {
  readonly text = input<string | null>();
  /** The spoken name, where the text doesn't say enough. */
  readonly label = input<string | null>();
  readonly subText = input<string | null>();
  readonly imageUrl = input<Icon | null>();
  readonly imagePosition = input<'left' | 'right' | null>();
  readonly hasLoader = input<boolean | null>(false);
  readonly iconSize = input<number | null>();
  readonly background = input<string | null>();
  readonly textColor = input<string | null>();
  /** Colour of a deeper shadow, for a button that floats over the page. */
  readonly boxShadow = input<string | null>();
  readonly padding = input<string | null>();
  readonly borderRadius = input<string | null>();
  readonly opacity = input<number | null>();
  readonly disabled = input<boolean | null>(false);
  readonly height = input(50);
  readonly isSubmitBtn = input<boolean | null>(false);

  readonly clickElement = output();

  /** From the first loader on: the text comes back while the button is still as narrow as its disc. */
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

  /** What the last press led to is not drawn yet: on a busy phone, a double tap is quicker than the loader. */
  private isSettling = false;

  /** The element stays enabled, so that it keeps the focus while it waits; a key press must then do nothing at all. */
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
