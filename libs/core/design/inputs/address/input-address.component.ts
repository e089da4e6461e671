import { Component, computed, effect, type ElementRef, inject, input, signal, untracked, viewChild } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { searchTyped } from '@core/foundation/geocoding/search-typed.base';
import { IonInput } from '@ionic/angular/ion-input';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { FieldInput } from '@core/design/inputs/frame/field-input.base';
import { ManualAddressComponent } from './manual-address.component';

const SHORTEST_SEARCH = 3;

/** Has the shape of Ionic's change event. */
export interface AddressChange {
  detail: { value: string };
}

/**
 * Suggests addresses while the passenger types. The caller's control holds the typed text. A chosen or composed address is only
 * emitted, so that the screen decides what to keep.
 */
@Component({
  selector: 'app-input-address',
  imports: [
    FieldControlDirective,
    FieldErrorComponent,
    FormatErrorPipe,
    IconComponent,
    IonInput,
    ManualAddressComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './input-address.component.html',
  styleUrls: ['../frame/option-list.scss', './input-address.component.scss'],
})
export class InputAddressComponent extends FieldInput<AddressChange> {
  private readonly geocoder = inject(GeocoderService);

  readonly formControlName = input<string | null>();
  /** Whether a form for typing the whole address opens if the search finds nothing. */
  readonly showAddUnknownAddress = input<boolean | null>(true);
  readonly autocompleteLength = input(3);

  override readonly controlName = this.formControlName;
  protected readonly locationIcon = IconEnum.FAR.faLocationDot;
  protected readonly autoAddressInputControl = new FormControl('', { nonNullable: true });
  /** The text to search for. Empty once an address is chosen. */
  private readonly searched = signal('');
  private readonly found = searchTyped(
    () => (this.searched().length < SHORTEST_SEARCH ? '' : this.searched()),
    (text) => this.geocoder.search_address(text, false).catch(() => []), // a failed search counts as one without results
  );
  protected readonly suggestions = computed(() => this.found.value()?.slice(0, this.autocompleteLength()) ?? []);
  /**
   * Whether the form for typing the whole address is open. Stays true until a suggestion is chosen: a later search that finds
   * something must not take away what the passenger has typed.
   */
  protected readonly isTypedByHand = signal(false);
  private reported = '';
  private readonly element = viewChild(FieldControlDirective);
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');

  constructor() {
    super();
    effect(() => {
      const isUnknown = this.found.value()?.length === 0 && !this.isReadOnly();
      if (isUnknown && this.showAddUnknownAddress()) this.isTypedByHand.set(true);
    });
    // Scrolls the suggestions into view, as the keyboard leaves little room below the field.
    effect(() => this.list()?.nativeElement.scrollIntoView({ block: 'nearest', behavior: 'smooth' }));
    effect((onCleanup) => {
      const control = this.control();
      untracked(() => this.autoAddressInputControl.setValue(control?.value ?? ''));
      const subscription = control?.valueChanges.subscribe((value: string | null) => {
        this.autoAddressInputControl.setValue(value ?? '');
        if (value && value === this.reported) return; // the screen has stored the address that was emitted
        this.searched.set(value?.trim() ?? '');
      });
      onCleanup(() => subscription?.unsubscribe());
    });
  }

  protected handleChange(text: string): void {
    this.reported = '';
    this.control()?.markAsDirty();
    this.control()?.setValue(text);
  }

  protected handleAddressSelection({ label }: GeocoderResult): void {
    this.emitAddress(label.trim());
    this.isTypedByHand.set(false);
    this.searched.set('');
    void this.element()?.leave();
  }

  protected emitAddress(value: string): void {
    this.reported = value;
    this.autoAddressInputControl.setValue(value);
    this.onChange.emit({ detail: { value } });
  }
}
