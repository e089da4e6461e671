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

/** Mimics the UI kit's change event. */
export interface AddressChange {
  detail: { value: string };
}

/**
 * Proposes addresses while the passenger types. The caller's control holds what was typed; a picked or composed
 * address is only reported, so that the screen decides what it keeps.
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
  /** Offers the form for an address that isn't found. */
  readonly showAddUnknownAddress = input<boolean | null>(true);
  readonly autocompleteLength = input(3);

  override readonly controlName = this.formControlName;
  protected readonly locationIcon = IconEnum.FAR.faLocationDot;
  protected readonly autoAddressInputControl = new FormControl('', { nonNullable: true });
  /** Nothing once an address is picked. */
  private readonly searched = signal('');
  private readonly found = searchTyped(
    () => (this.searched().length < SHORTEST_SEARCH ? '' : this.searched()),
    (text) => this.geocoder.search_address(text, false).catch(() => []), // a geocoder that fails has found nothing
  );
  protected readonly suggestions = computed(() => this.found.value()?.slice(0, this.autocompleteLength()) ?? []);
  /** Until an address is picked: what is being written by hand doesn't vanish when a search finds something after all. */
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
    // The keyboard leaves little room below the field.
    effect(() => this.list()?.nativeElement.scrollIntoView({ block: 'nearest', behavior: 'smooth' }));
    effect((onCleanup) => {
      const control = this.control();
      untracked(() => this.autoAddressInputControl.setValue(control?.value ?? ''));
      const subscription = control?.valueChanges.subscribe((value: string | null) => {
        this.autoAddressInputControl.setValue(value ?? '');
        if (value && value === this.reported) return; // a screen may keep what it was told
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
