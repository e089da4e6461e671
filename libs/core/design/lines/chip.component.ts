/*
 * Draws an icon centred in a disc of 20 pixels, whose colours come from inputs. Disc and icon
 * colour follow later changes, while the border is composed once at the start.
 */
import { Component, input, type OnInit } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';

/** A small round mark with an icon, by default a warning sign. */
@Component({
  selector: 'app-chip',
  imports: [IconComponent],
  template: `<app-icon [icon]="iconEnum()" />`,
  styles: `
    :host {
      display: inline-grid;
      place-items: center;
      box-sizing: border-box;
      width: 20px;
      height: 20px;
      border-radius: 50%;
      font-size: 14px;
    }
  `,
  host: { '[style.background]': 'background()', '[style.color]': 'iconColor()', '[style.border]': 'border' },
})
export class ChipComponent implements OnInit {
  readonly iconEnum = input<Icon>(IconEnum.FAL.faTriangleExclamation);
  readonly background = input('var(--yd-error)');
  /** Read only once: a later change has no effect. */
  readonly borderColor = input('var(--yd-white)');
  readonly iconColor = input('var(--yd-white)');
  protected border = '';

  /**
   * Runs after Angular has set the inputs; in the constructor, the border would get the default
   * colour. At the font size of 14 pixels, 0.06em makes it 0.84 pixels wide.
   */
  ngOnInit(): void {
    this.border = `solid 0.06em ${this.borderColor()}`;
  }
}
