/*
 * Puts the provider's three inputs into places that this template draws, and tells the parent
 * which one has the focus, whether all are complete, and which element confirms a payment. Once
 * the provider is loaded, the template draws the places; an effect waits for both and then builds
 * the inputs a single time. From then on, events of the inputs feed the output and the signals.
 */
import { Component, computed, DestroyRef, effect, type ElementRef, inject, output, signal, viewChildren } from '@angular/core';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { TranslatePipe } from '@ngx-translate/core';
import type { Stripe, StripeCardNumberElement } from '@stripe/stripe-js';
import { CardProviderService } from './card-provider.service';
import type { CardArea } from './credit-card.component';

/**
 * The order is a rule: places, created elements and `focus` are matched by index, so the calls of
 * `create` below must follow the same sequence.
 */
const FIELDS = [
  { type: 'cardNumber', area: 'number', label: 'payments.cardNumber' },
  { type: 'cardExpiry', area: 'expirationDate', label: 'payments.expirationDate' },
  { type: 'cardCvc', area: 'cvc', label: 'payments.cvv' },
] as const;

/** The card provider's own fields, in the app's style. The app never sees what is typed into them. */
@Component({
  selector: 'app-card-fields',
  imports: [LoadedComponent, TranslatePipe],
  template: `
    <app-loaded failure="payments.fieldsNotLoaded" [of]="provider">
      <div places class="fields">
        @for (field of fields; track field.type) {
          <div class="is-loading"></div>
        }
      </div>
      @if (provider.value()) {
        <div class="fields">
          @for (field of fields; track field.type) {
            <div class="field">
              <span>{{ field.label | translate }}</span>
              <div #place></div>
            </div>
          }
        </div>
      }
    </app-loaded>
  `,
  styleUrl: './card-fields.component.scss',
})
export class CardFieldsComponent {
  private readonly service = inject(CardProviderService);
  private readonly places = viewChildren<ElementRef<HTMLElement>>('place');
  /**
   * Types of the fields that are complete and free of errors, each at most once.
   */
  private readonly complete = signal<string[]>([]);

  /** Emits the field that has the focus, or undefined when none has it. */
  readonly focused = output<CardArea | undefined>();

  protected readonly fields = FIELDS;
  protected readonly provider = loaded(
    () => this.service.getStripeToken(),
    () => this.service.load(),
  );
  /**
   * With the number and the expiry complete but no code, the list has two entries of three, so
   * this is false.
   */
  readonly isValid = computed(() => this.complete().length === FIELDS.length);
  /** The field for the card number. The provider confirms a payment with this one, and reads the other two by itself. */
  readonly cardNumber = signal<StripeCardNumberElement | undefined>(undefined);

  constructor() {
    // Taken here because `inject` no longer works when the effect's callback runs.
    const destroyRef = inject(DestroyRef);
    effect(() => {
      // Both signals are read before the test, so the effect runs again when either changes. The
      // places follow the provider, since the template draws them only once it has a value.
      const [provider, places] = [this.provider.value(), this.places()];
      if (provider && places.length === FIELDS.length && !this.isMounted) this.generateStripeForm(provider, places, destroyRef);
    });
  }

  /**
   * Set before the first element is created, so that a later run of the effect doesn't mount a
   * second set.
   */
  private isMounted = false;
  private elements: StripeCardNumberElement[] = [];

  focus(area: CardArea): void {
    // For `cvc` the index is 2. Before the fields are mounted the list is empty, and the call does
    // nothing.
    this.elements[FIELDS.findIndex((field) => field.area === area)]?.focus();
  }

  private generateStripeForm(provider: Stripe, places: readonly ElementRef<HTMLElement>[], destroyRef: DestroyRef): void {
    this.isMounted = true;
    // The inputs live in the provider's own frames, which the app's stylesheet can't reach. The
    // colours and the font are therefore read as computed values and handed over.
    const theme = getComputedStyle(places[0].nativeElement);
    const [color, soft, error] = ['--yd-black', '--soft', '--yd-error'].map((name) => theme.getPropertyValue(name).trim());
    const base = {
      color,
      iconColor: soft,
      fontFamily: theme.fontFamily,
      fontSize: '16px',
      fontWeight: '700',
      lineHeight: '24px',
    };
    const style = {
      base: { ...base, '::placeholder': { color: soft, fontWeight: '400' } },
      invalid: { color: error, iconColor: error },
    };
    const elements = provider.elements();
    const [number, expiry, cvc] = [
      elements.create('cardNumber', { style, showIcon: true }),
      elements.create('cardExpiry', { style }),
      elements.create('cardCvc', { style }),
    ];
    // The provider's types declare `on` for each kind of field apart, which a loop can't call without one common type.
    const all = [number, expiry, cvc] as unknown as StripeCardNumberElement[];
    this.elements = all;
    all.forEach((field, index) => {
      const { type, area } = FIELDS[index];
      field.on('focus', () => this.focused.emit(area));
      field.on('blur', () => this.focused.emit(undefined));
      // The type is taken out first and put back only if the field is complete: when the expiry is
      // edited and becomes incomplete, `cardNumber, cardExpiry` shrinks to `cardNumber`.
      field.on('change', ({ complete, error: mistake }) =>
        this.complete.update((types) => [...types.filter((one) => one !== type), ...(complete && !mistake ? [type] : [])]),
      );
      field.mount(places[index].nativeElement);
    });
    this.cardNumber.set(number);
    // Angular doesn't know these elements, so they have to be destroyed together with the
    // component.
    destroyRef.onDestroy(() => all.forEach((field) => field.destroy()));
  }
}
