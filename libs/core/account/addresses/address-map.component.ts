import { Component, computed, DestroyRef, effect, inject, input, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { PrivacyLineComponent } from '@core/account/documents/privacy-line.component';
import { AddressType } from '@core/api/schema.generated';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { readHit, type UserAddress } from '@core/foundation/addresses/convert-place';
import { KeyboardService } from '@core/foundation/device/keyboard.service';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { toCoord } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { metresBetween } from '@core/foundation/position/metres-between';
import { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { TranslatePipe } from '@ngx-translate/core';
import type { ADDRESS_MAP } from './address-map.sheet';

type Coordinates = [longitude: number, latitude: number];

const TITLES: Partial<Record<string, string>> = {
  [AddressType.HOME]: 'networkMap.houseAddr',
  [AddressType.WORK]: 'networkMap.workAddr',
  FAKE_ADDRESS: 'itinerary.searchPosition',
};
/** Zoom level at which single houses can be told apart. */
const CLOSE = 16;
/** Metres between the map's centre and the chosen address up to which the map still counts as showing that address. */
const BESIDE = 20;

/** Lets the passenger pick an address: by typing it, or by moving the map until the place lies under the target in its centre. */
@Component({
  selector: 'app-address-map',
  imports: [
    DsButtonComponent,
    DsButtonLightComponent,
    FormInputComponent,
    ModalComponent,
    PrivacyLineComponent,
    QuenvoMapComponent,
    TranslatePipe,
  ],
  templateUrl: './address-map.component.html',
  styleUrl: './address-map.component.scss',
})
export class AddressMapComponent {
  private readonly sheet = thisSheet<typeof ADDRESS_MAP>();
  private readonly geocoder = inject(GeocoderService);

  readonly type = input<AddressType | 'FAKE_ADDRESS'>();
  readonly address = input<Pick<UserAddress, 'coordinates'>>();

  protected readonly iconEnum = IconEnum;
  protected readonly textInput = computed(() => TITLES[this.type() ?? '']);
  protected readonly start = computed(() => {
    const center = this.address()?.coordinates as Coordinates | undefined;
    return center && { center };
  });
  protected readonly form = new FormGroup({ address: new FormControl('', { nonNullable: true }) });
  protected readonly keyboardUp = signal(false);
  protected readonly position = toSignal(inject(GeolocationService).currentPosition, { requireSync: true });
  private readonly map = viewChild(QuenvoMapComponent);

  /** The suggestion that was chosen in the field. Undefined once the text has changed, or the map was moved away from it. */
  protected readonly selectedAddress = signal<GeocoderResult | undefined>(undefined);
  private rest?: Coordinates;
  /** The last address that the map wrote into the field. */
  private textOfMap = '';
  /**
   * Centre of a map that the passenger has moved. Undefined while the map shows the chosen address, or while the passenger types.
   */
  private readonly centre = signal<Coordinates | undefined>(undefined);
  private readonly reversed = loaded(this.centre, (point) => this.reverseAddress(point));

  constructor() {
    inject(DestroyRef).onDestroy(inject(KeyboardService).follow((isShown) => this.keyboardUp.set(isShown)));
    // A change of the text drops the chosen address, and the answer for the map's centre if that is still awaited.
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      this.selectedAddress.set(undefined);
      this.centre.set(undefined);
    });
    effect(() => {
      const state = this.reversed.state();
      if (state !== 'loaded' && state !== 'failed') return;
      this.textOfMap = this.reversed.value() ?? '';
      this.form.setValue({ address: this.textOfMap });
    });
  }

  protected handleAddressChange(text: string): void {
    const address = this.geocoder.findProposed(text);
    this.centre.set(undefined);
    this.selectedAddress.set(address);
    const place = coordinatesOf(address);
    if (place) this.map()?.jumpTo({ center: place, zoom: CLOSE });
  }

  /** Selects an address that the map wrote into the field, so that typing replaces it. */
  protected selectTextOfMap({ target }: FocusEvent): void {
    if (target instanceof HTMLInputElement && target.value === this.textOfMap) target.select();
  }

  protected callbackMap(): void {
    const [map, position] = [this.map(), this.position()];
    if (position) map?.addSymbol(toCoord(position), null, 'current-location');
    this.rest = map?.getMapCenter()?.toArray();
    map?.moveEventMap(() => this.readCentre());
  }

  protected centerMapOfLocation(): void {
    this.map()?.centerToLocation();
  }

  protected readonly submitAddr = busy(async () => {
    const address = this.selectedAddress();
    if (address) await this.sheet.close(readHit(address));
  });

  protected async dismiss(): Promise<void> {
    await this.sheet.close();
  }

  /**
   * Reads the centre of a map that has come to rest. An unchanged centre is ignored: the map also reports one when the keyboard
   * changes its height.
   */
  private readCentre(): void {
    const [centre, former] = [this.map()?.getMapCenter()?.toArray(), this.rest];
    this.rest = centre;
    if (!centre || String(former) === String(centre)) return;
    const place = coordinatesOf(this.selectedAddress());
    if (place && metresBetween(place, centre) < BESIDE) return;
    this.selectedAddress.set(undefined);
    this.centre.set(centre);
  }

  /** Returns the address at this place, written like the field's suggestions; an empty text if there is none. */
  private async reverseAddress([longitude, latitude]: Coordinates): Promise<string> {
    const { addresses } = await this.geocoder.reverse_address(longitude, latitude);
    const { buildingNumber = '', street = '', postalCode = '', localName = '', country = '' } = addresses[0]?.address ?? {};
    return addresses.length ? `${buildingNumber} ${street},  ${postalCode} ${localName},  ${country}`.trim() : '';
  }
}

const coordinatesOf = (hit?: GeocoderResult): Coordinates | undefined => hit?.position && [hit.position.lon, hit.position.lat];
