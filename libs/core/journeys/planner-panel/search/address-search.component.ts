/*
 * Turns typed text into a list of places and hands the chosen one to the parent. The text lives in
 * one signal: the search reads it trimmed, and the list is computed from the search's latest
 * value. Going back and choosing both empty that signal and take the focus off the field before
 * they emit, so the parent is told once the search has been cleared.
 */
import { Component, computed, type ElementRef, inject, input, output, signal, viewChild } from '@angular/core';
import { PoisFormatPipe } from '@core/design/display/pois-format.pipe';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconComponent } from '@core/design/icons/icon.component';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { searchTyped } from '@core/foundation/geocoding/search-typed.base';
import { TranslatePipe } from '@ngx-translate/core';
import { splitLabel } from './split-label';

const { FAC, FAR } = IconEnum;
/**
 * Keyed by the type of a geocoder result. A type that isn't listed gets the location dot.
 */
const ICONS: Partial<Record<string, Icon>> = { stop_area: FAC.STOP_TAB, POI: FAC.POI };

/** Searches for stops, places and addresses. While it is not in use, it is a bar over the map. */
@Component({
  selector: 'app-address-search',
  imports: [IconComponent, NoDataComponent, TranslatePipe],
  templateUrl: './address-search.component.html',
  styleUrl: './address-search.component.scss',
  host: { '[class.in-use]': 'isInUse()' },
})
export class AddressSearchComponent {
  private readonly geocoder = inject(GeocoderService);
  private readonly addresses = inject(AddressService);
  private readonly describe = inject(PoisFormatPipe);

  /** Translation key. */
  readonly label = input.required<string>();
  readonly isInUse = input(false);
  readonly isLoading = input(false);

  readonly started = output();
  readonly left = output();
  /**
   * Choosing a result emits this without `left`, so a parent has to handle both ways out of the
   * search.
   */
  readonly chosen = output<AddressMap>();

  protected readonly iconEnum = IconEnum;
  /**
   * Holds the text as typed, with its spaces; the readers below trim it.
   */
  protected readonly text = signal('');
  /** Whether the field contains a text. */
  readonly isTyping = computed(() => !!this.text().trim());
  protected readonly found = searchTyped(
    () => this.text().trim(),
    async (text) => this.describe.transform(await this.geocoder.search_address(text)),
  );
  /**
   * Undefined as long as the search has no value, which differs from an empty list. The label is
   * split for display: "Rue Haute, Nancy" gives the title "Rue Haute" and the rest "Nancy", while
   * "Gare (Nancy)" keeps the brackets in its rest.
   */
  protected readonly addressList = computed(() =>
    this.found.value()?.map((hit) => ({ hit, icon: ICONS[hit.type] ?? FAR.faLocationDot, ...splitLabel(hit.label) })),
  );
  /**
   * Reading this before the view has been created throws, so `focus` can only be called on a
   * rendered component.
   */
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  /** Puts the focus into the field. Call it within the handler of a tap: later, phones don't open their keyboard. */
  focus(letters = ''): void {
    const field = this.field().nativeElement;
    field.value = letters;
    // Setting the value of a field from code fires no input event, so the signal has to be set as
    // well.
    this.text.set(letters);
    field.focus();
  }

  protected inputGoBackButtonClick(): void {
    this.text.set('');
    this.field().nativeElement.blur();
    this.left.emit();
  }

  protected choose(hit: GeocoderResult): void {
    this.text.set('');
    this.field().nativeElement.blur();
    this.chosen.emit(this.addresses.convertAddressForMap(hit, AddressMapType.Geocoder, AddressMapSource.Map));
  }
}
