/*
 * Shows how far a typed password meets the rules, next to a message about characters that aren't
 * accepted. Both are computed from the `password` input, so a change by the parent updates them.
 * The two are independent: `Tra jet-1` ticks off all five rules and still gets the message for its
 * blank. The checks themselves live in `password-rules`; this code only turns their results into
 * rows and text.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { I18nService } from '@core/foundation/language/i18n.service';
import { findRefused, meetsRule, PasswordRule } from './password-rules';

interface RuleLine {
  rule: PasswordRule;
  inline?: boolean;
  /** Last part of a translation key. Its text stands before this rule and the next ones, as in "and at least". */
  prefix?: string;
}

/**
 * Rows appear in this order, so the prefix of the number rule also introduces the two rules after
 * it. A rule may appear only once, as the template tracks the rows by it.
 */
const RULES: RuleLine[] = [
  { rule: PasswordRule.MIN_LENGTH },
  { rule: PasswordRule.NUMBER, inline: true, prefix: 'andAtLeast' },
  { rule: PasswordRule.UPPERCASE, inline: true },
  { rule: PasswordRule.LOWERCASE, inline: true },
  { rule: PasswordRule.SPECIAL },
];

/** The rules for a new password, which are ticked off while it is typed. */
@Component({
  selector: 'app-password-checker',
  imports: [FieldErrorComponent, IconComponent, TranslatePipe],
  template: `
    <app-field-error [message]="refusal()" />
    <ul>
      @for (line of lines(); track line.rule) {
        @if (line.prefix) {
          <li>{{ base + line.prefix | translate }}</li>
        }
        <li [class]="{ inline: line.inline, satisfied: line.isMet, invalid: line.isMissed }">
          @if (line.isMet) {
            <app-icon [icon]="icons.FAC.OK" />
          } @else if (line.isMissed) {
            <app-icon [icon]="icons.FAR.faSquareXmark" />
          } @else {
            <span aria-hidden="true">•</span>
          }
          <span class="spoken-only">{{ (line.isMet ? 'aria.password.met' : 'aria.password.missing') | translate }}</span>
          {{ base + line.rule | translate }}
        </li>
      }
    </ul>
  `,
  styleUrl: './password-checker.component.scss',
})
export class PasswordCheckerComponent {
  private readonly i18n = inject(I18nService);

  readonly password = input<string | null>();
  readonly showErrors = input(false);

  protected readonly base = 'account.authentification.partials.passwordChecker.';
  protected readonly icons = IconEnum;
  protected readonly lines = computed(() =>
    RULES.map((line) => {
      const isMet = this.isConditionSatisfied(line.rule);
      // Until `showErrors` is set, an unmet rule stays neutral. With it, `trajet-7` marks only the
      // upper-case rule as missed.
      return { ...line, isMet, isMissed: this.showErrors() && !isMet };
    }),
  );

  /** Names the characters that aren't accepted. A blank is named in words. */
  protected readonly refusal = computed(() => {
    // A blank would be invisible in the list: `a b;` gives the word for a blank, then `;`.
    const refused = findRefused(this.password()).map((one) => (one.trim() ? one : this.i18n.instant(`${this.base}blank`)));
    return refused.length ? this.i18n.instant(`${this.base}refused`, { characters: refused.join(', ') }) : null;
  });

  isConditionSatisfied(rule: PasswordRule): boolean {
    return meetsRule(this.password(), rule);
  }
}
