import { Component, effect, type ElementRef, inject, input, signal, untracked, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { IonInput } from '@ionic/angular/ion-input';
import { TranslatePipe } from '@ngx-translate/core';
import { debounceTime, Subject, switchMap } from 'rxjs';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { FieldInput } from '@core/design/inputs/frame/field-input.base';
import { ManualAddressComponent } from './manual-address.component';

const PAUSE_MS = 300;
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
  protected readonly suggestions = signal<GeocoderResult[]>([]);
  protected readonly showAutocomplete = signal(true);
  /** Until an address is picked: what is being written by hand doesn't vanish when a search finds something after all. */
  protected readonly isTypedByHand = signal(false);
  private reported = '';
  private readonly search$ = new Subject<string>();
  private readonly element = viewChild(FieldControlDirective);
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');

  constructor() {
    super();
    this.search$
      .pipe(
        debounceTime(PAUSE_MS),
        switchMap((text) => this.search(text)),
        takeUntilDestroyed(),
      )
      .subscribe((found) => this.suggest(found));
    // The keyboard leaves little room below the field.
    effect(() => this.list()?.nativeElement.scrollIntoView({ block: 'nearest', behavior: 'smooth' }));
    effect((onCleanup) => {
      const control = this.control();
      untracked(() => this.autoAddressInputControl.setValue(control?.value ?? ''));
      const subscription = control?.valueChanges.subscribe((value: string | null) => {
        this.autoAddressInputControl.setValue(value ?? '');
        if (value && value === this.reported) return; // a screen may keep what it was told
        this.showAutocomplete.set(true);
        this.search$.next(value ?? '');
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
    this.showAutocomplete.set(false);
    this.isTypedByHand.set(false);
    this.search$.next('');
    void this.element()?.leave();
  }

  protected emitAddress(value: string): void {
    this.reported = value;
    this.autoAddressInputControl.setValue(value);
    this.onChange.emit({ detail: { value } });
  }

  /** Nothing for a text too short to be searched; an empty list when no address was found. */
  private async search(text: string): Promise<GeocoderResult[] | null> {
    if (text.trim().length < SHORTEST_SEARCH) return null;
    // A geocoder that fails has found nothing.
    return this.geocoder.search_address(text, false).catch(() => []);
  }

  private suggest(found: GeocoderResult[] | null): void {
    this.suggestions.set((found ?? []).slice(0, this.autocompleteLength()));
    const isUnknown = found?.length === 0 && this.showAutocomplete() && !this.isReadOnly();
    if (isUnknown && this.showAddUnknownAddress()) this.isTypedByHand.set(true);
  }
}
