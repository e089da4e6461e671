/*
 * Draws the closing screen in one of two variants, chosen by the step's name, with a single button
 * that ends the check. The step picks an entry of a table, from which the template builds the
 * translation keys and the picture. The button closes the sheet first and then reports to the
 * parent.
 */
import { Component, computed, input } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { TranslatePipe } from '@ngx-translate/core';
import { ScreenComponent } from './screen.component';

/**
 * The keys double as the names of the steps this component accepts. Titles, texts and buttons are
 * only the ends of translation keys: "titleGood" becomes "diagnostic.thanks.titleGood".
 */
const SCREENS = {
  'thanks-fail': { title: 'title', text: 'text', picture: 'thanks', button: 'youAreWelcome' },
  'thanks-good': { title: 'titleGood', text: 'textGood', picture: 'good', button: 'close' },
};

/** Last step of the whole check. */
@Component({
  selector: 'app-thanks',
  imports: [DsButtonComponent, ScreenComponent, TranslatePipe],
  template: `
    @let screen = shown();
    <app-diagnostic-screen
      [heading]="'diagnostic.thanks.' + screen.title"
      [text]="'diagnostic.thanks.' + screen.text"
      [picture]="screen.picture"
    >
      <app-ds-button
        answers
        background="var(--yd-primary)"
        [text]="'diagnostic.thanks.' + screen.button | translate"
        [imageUrl]="iconEnum.FAC.OK"
        (clickElement)="closeDiagnostic()"
      />
    </app-diagnostic-screen>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ThanksComponent {
  private readonly sheet = thisSheet();

  /**
   * Typed by the table's keys, so a new variant needs only a new entry there, and the lookup can't
   * miss.
   */
  readonly step = input.required<keyof typeof SCREENS>();
  readonly callback = input.required<(step: false) => void>();

  protected readonly iconEnum = IconEnum;
  protected readonly shown = computed(() => SCREENS[this.step()]);

  protected async closeDiagnostic(): Promise<void> {
    // Awaited, so the parent hears of the end only after the sheet has closed. If closing fails,
    // the callback isn't run.
    await this.sheet.close();
    this.callback()(false);
  }
}
