import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  linkedSignal,
  model,
  output,
  signal,
  viewChild,
  type OnInit,
} from '@angular/core';
import { Validators, type AbstractControl, type FormGroup } from '@angular/forms';
import { KeyboardService } from '@core/foundation/device/keyboard.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { SelectCustomEvent } from '@ionic/angular';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { PhoneCheckComponent } from '@core/design/phone-check/phone-check.component';
import { InputAddressComponent } from './address/input-address.component';
import { FieldErrorComponent } from './frame/field-error.component';
import { InputFieldComponent } from './frame/input-field.component';
import type { FormInputType } from './form-input-type';
import { InputCountrycodeComponent } from './phone/input-countrycode.component';
import { InputPhoneComponent, type PhoneChange } from './phone/input-phone.component';
import { FRANCE } from './phone/phone-countries';
import { arrived } from '@core/foundation/loading/arrived.base';
import { InputSelectComponent } from './select/input-select.component';
import { GENDERS, toOption, type FormInputOption } from './select/select-option';
import { InputCodeComponent } from './text/input-code.component';
import { InputTextComponent } from './text/input-text.component';
import { InputTextareaComponent } from './text/input-textarea.component';

const SQUARED_SIDES = { left: ['right'], right: ['left'], none: [] } satisfies Record<string, ('left' | 'right')[]>;

/**
 * Refuses every phone number, with the error of the pattern for phone numbers. Added while the phone input reports an invalid
 * number.
 */
const refusePhoneNumber = () => ({ pattern: { requiredPattern: String(ValidationPatterns.PHONE) } });

/** The one field component for all forms. It is bound to a control of the caller's form; `inputType` decides how it looks. */
@Component({
  selector: 'app-form-input',
  imports: [
    FieldErrorComponent,
    InputAddressComponent,
    InputCodeComponent,
    InputCountrycodeComponent,
    InputFieldComponent,
    InputPhoneComponent,
    InputSelectComponent,
    InputTextComponent,
    InputTextareaComponent,
    PhoneCheckComponent,
  ],
  templateUrl: './form-input.component.html',
  styleUrl: './form-input.component.scss',
})
export class FormInputComponent implements OnInit {
  private readonly keyboard = inject(KeyboardService);
  private readonly i18n = inject(I18nService);
  private readonly user = inject(UserRecordService).current;

  readonly inputForm = input<FormGroup | null>();
  readonly inputModel = model<string | null>();
  readonly inputType = input<FormInputType | null>();
  readonly inputLabel = input<string | null>();
  readonly inputIcon = input<Icon | null>();
  /** Pixels. */
  readonly iconSize = input<number | null>();
  /** Side of a row that this field shares with another one. The two touch each other. */
  readonly inputPosition = input<'left' | 'right' | null>();
  readonly isRequired = input<boolean | null>();
  /** Whether a tap on `smallText` shows or hides the password. */
  readonly isPassword = input<boolean | null>();
  readonly multiple = input<boolean | null>();
  /** Whether a phone number is accepted without a check by SMS. */
  readonly withoutVerif = input<boolean | null>();
  readonly hasShadow = input<string | null>();
  /** The options to choose from, for a field that is a list. */
  readonly values = input<readonly FormInputOption[] | null>();
  readonly rows = input<number | null>();
  readonly placeholder = input<string | null>();
  readonly showErrors = input<boolean | null>(true);
  readonly smallText = input<string | null>();
  readonly customCssClass = input<string | null>();
  readonly maxSize = input<number | null>();
  readonly hasAutoFocus = input<boolean | null>();
  /** An error message from the caller, shown below a text field. */
  readonly error = input<string | null>();
  /** Whether the form belongs to a mobility service. A field that is filled from the start can't be changed then. */
  readonly isServiceForm = input<boolean | null>();
  readonly checkIsCertif = input<boolean | null>();
  readonly editable = input<boolean | null>(true);
  /** Screens change this too, for instance after deleting a phone number. */
  readonly readonly = model<boolean | null>(false);
  readonly withStartIcon = input<boolean | null>();
  readonly showAddUnknownAddress = input<boolean | null>(true);
  readonly deletable = input<boolean | null>();
  /** Whether an action that `smallText` or the delete button has started is under way. */
  readonly isWaiting = input<boolean | null>();
  /** Translation key of the message that explains why the field is locked. */
  readonly lockClickTradKey = input<string | null>();

  readonly onFocus = output();
  /** Emits the inner text input, which can take the focus. */
  readonly callbackInit = output<InputTextComponent | undefined>();
  readonly withItemSelect = output<SelectCustomEvent>();
  readonly withTextChange = output<string>();
  readonly withLoseFocus = output<string>();
  readonly callbackSmallText = output<string>();
  readonly startIconClick = output();
  readonly deleteClicked = output();
  readonly phoneCodeValidated = output();

  /** Whether the passenger's attribute in this field is certified. */
  readonly isCertif = signal(false);
  readonly selectPhone = viewChild(InputPhoneComponent);
  protected readonly countryCode = viewChild(InputCountrycodeComponent);
  protected readonly inputSelect = viewChild(InputSelectComponent);
  private readonly inputText = viewChild(InputTextComponent);
  private readonly phoneCheck = viewChild(PhoneCheckComponent);

  protected readonly textareaIsThere = arrived(
    () => import('./text/input-textarea.component'),
    () => this.inputType() === 'textarea',
  );
  protected readonly warningIcon = IconEnum.FAL.faTriangleExclamation;
  protected readonly type = linkedSignal(() => this.inputType());
  protected readonly caption = linkedSignal(() => this.smallText());
  protected readonly country = signal(FRANCE);
  protected readonly shouldPhoneBeVerified = signal(false);
  protected readonly isPhoneFixed = computed(() => !!this.readonly() || !!this.phoneCheck()?.isChecking());
  protected readonly options = computed(() => (this.inputModel() === 'gender' ? GENDERS : (this.values() ?? []).map(toOption)));
  protected readonly squaredSide = computed(() => SQUARED_SIDES[this.inputPosition() ?? 'none']);

  constructor() {
    afterNextRender(() => this.callbackInit.emit(this.inputText()));
    inject(DestroyRef).onDestroy(() => this.keyboard.showAccessoryBar(false));
  }

  ngOnInit(): void {
    const isCertified = !!this.user()?.certificationAttributes?.[this.inputModel()?.toLowerCase() ?? ''];
    const isFilled = !!this.getControl()?.value?.length;
    if (!this.editable() || (isFilled && (this.isServiceForm() || isCertified))) this.readonly.set(true);
    if (this.checkIsCertif()) this.isCertif.set(isCertified);
  }

  protected getControl(name = this.inputModel()): AbstractControl | undefined {
    return this.inputForm()?.controls[name ?? ''];
  }

  protected callbackClickText(): void {
    if (this.isPassword()) this.type.update((type) => (type === 'text' ? 'password' : 'text'));
    this.callbackSmallText.emit(this.inputModel() ?? '');
  }

  protected focusInput(): void {
    const kind = this.inputType();
    if (kind === 'email') this.keyboard.showAccessoryBar(true);
    if (kind === 'emailCode' || kind === 'secretCode') this.getControl()?.setValue('');
    this.onFocus.emit();
  }

  protected loseFocusInput({ target }: CustomEvent): void {
    if (this.inputType() === 'email') this.keyboard.showAccessoryBar(false);
    this.withLoseFocus.emit(String((target as HTMLIonInputElement).value ?? ''));
  }

  protected onTextChange({ detail }: { detail: { value?: string | null } }): void {
    this.withTextChange.emit(detail.value ?? '');
  }

  /**
   * Takes over the typed phone number. The first call replaces the caller's validators, which know the numbers of one country
   * only. A stored number isn't checked, since it was accepted before.
   */
  protected onPhoneValueChange({ fullPhoneNumber, isValid }: PhoneChange): void {
    const phone = this.getControl('phone');
    const rules = phone?.hasValidator(Validators.required) ? [Validators.required] : [];
    phone?.setValidators(isValid || !fullPhoneNumber || phone.pristine ? rules : [...rules, refusePhoneNumber]);
    phone?.setValue(fullPhoneNumber);
    this.shouldPhoneBeVerified.set(this.shouldBeVerified(isValid, this.readonly()));
    this.caption.set(this.shouldPhoneBeVerified() ? this.i18n.instant('form.input.check') : '');
  }

  private shouldBeVerified(isValid: boolean, isReadOnly?: boolean | null): boolean {
    return isValid && !isReadOnly && !this.withoutVerif();
  }

  protected closePhoneCheck(): void {
    this.readonly.set(true);
    this.getControl('phone_certified')?.setValue(true);
    if (!this.isServiceForm()) this.isCertif.set(true);
    this.shouldPhoneBeVerified.set(false);
    this.caption.set('');
    this.phoneCodeValidated.emit();
  }
}
