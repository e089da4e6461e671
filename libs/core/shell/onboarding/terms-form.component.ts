/*
 * Builds one checkbox control for each kind of agreement and reports the state of the whole form
 * to its parent. The subscription to the form's changes is made first, so adding controls already
 * produces reports, as later ticks do. Each report updates the ticked signal for the template and
 * emits the values, the agreements and the validity together. The agreements are read once, at
 * initialisation, to build both the controls and the rows.
 */
import { Component, DestroyRef, inject, input, output, signal, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { AgreementCategory } from '@core/api/schema.generated';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import type { Agreement } from '@core/identity/agreements/agreement';
import { AgreementRowComponent } from '@core/design/account/agreement-row.component';

export interface TermsFormUpdate {
  /** Whether each kind of agreement is ticked. */
  value: Partial<Record<string, boolean>>;
  agreements: Agreement[];
  isValid: boolean;
}

/** Translation keys. */
interface Explanations {
  title?: string;
  text?: string;
}

/** Agreements that must all be accepted. Two of the same kind share one box. */
@Component({
  selector: 'app-core-terms-form',
  imports: [AgreementRowComponent, TranslatePipe],
  templateUrl: './terms-form.component.html',
  styleUrl: './terms-form.component.scss',
})
export class TermsFormComponent implements OnInit {
  private readonly browser = inject(BrowserService);
  private readonly config = inject(ConfigService);
  private readonly selectTranslation = inject(SelectTranslationPipe);
  private readonly destroyed = inject(DestroyRef);

  readonly agreements = input.required<Agreement[]>();
  /** Emits at each change. While the form is built, it also emits once for each agreement. */
  readonly formUpdate = output<TermsFormUpdate>();

  protected readonly linksInText = this.config.getConfig('chatbot.agreements.links-text');
  protected readonly mandatoryText = this.config.getConfig('agreements.mandatory.show');
  protected readonly form = new FormGroup<Record<string, FormControl<boolean>>>({});
  /** Whether each kind of agreement is ticked: two agreements of one kind show the same answer. */
  protected readonly ticked = signal<TermsFormUpdate['value']>({});
  /**
   * One row for each agreement, even where two of them share a control.
   */
  protected readonly rows = signal<{ agreement: Agreement; explanations?: Explanations }[]>([]);

  /**
   * Runs here and not in the constructor, because a required input can't be read before it is set.
   */
  ngOnInit(): void {
    this.form.valueChanges.pipe(takeUntilDestroyed(this.destroyed)).subscribe(() => this.report());
    for (const { category } of this.agreements()) {
      // Adding a category that already has a control keeps the existing one, so two agreements of
      // one kind give one control. requiredTrue makes false invalid, so the form is invalid from
      // the first control until each box is ticked.
      this.form.addControl(category, new FormControl(false, { nonNullable: true, validators: Validators.requiredTrue }));
    }
    this.rows.set(
      this.agreements().map((agreement) => ({
        agreement,
        ...(this.linksInText ? { explanations: this.explain(agreement) } : {}),
      })),
    );
    // Without agreements no control is added and valueChanges stays silent. This emission is then
    // the only way for the parent to learn that nothing blocks the visitor.
    if (!this.agreements().length) this.formUpdate.emit({ value: {}, agreements: [], isValid: true });
  }

  handleReadClickWithTranslation(agreement: Agreement): void {
    this.browser.open(this.selectTranslation.transform(agreement, 'url', 'languageCode'));
  }

  /**
   * Gives a translation key, not a text: for CGU and 'title' it is 'firstStep.chatbotCGU.title'.
   * Kinds other than SHARE_DATA and CGU have no explanation and give undefined.
   */
  handleAgreementsExplanationsTranslation({ category }: Agreement, field: 'title' | 'text'): string | undefined {
    if (category === AgreementCategory.SHARE_DATA) return `firstStep.chatbotPersonalInfos.${field}`;
    return category === AgreementCategory.CGU ? `firstStep.chatbotCGU.${field}` : undefined;
  }

  private explain(agreement: Agreement): Explanations {
    return {
      title: this.handleAgreementsExplanationsTranslation(agreement, 'title'),
      text: this.handleAgreementsExplanationsTranslation(agreement, 'text'),
    };
  }

  /**
   * Angular works out the group's validity before it emits valueChanges, so form.valid already
   * matches the value read here.
   */
  private report(): void {
    const value = this.form.getRawValue();
    this.ticked.set(value);
    this.formUpdate.emit({ value, agreements: this.agreements(), isValid: this.form.valid });
  }
}
