/*
 * Looks up the phone's position, draws it on a map with its accuracy and address, and stores the
 * passenger's verdict on it. A verdict of correct is saved at once, while a worse one leads to
 * further questions whose answers are saved with the failure. Both ways finish in end, which
 * chooses between the camera test, the page's list and closing the sheet. The position search is
 * slow, so its result is dropped if the map it was meant for is gone.
 */
import { Component, computed, DestroyRef, inject, input, linkedSignal, output, signal, viewChild } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { RangeJaugeComponent } from '@core/design/gauges/range-jauge.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { growTo, MapService } from '@core/map/position-layer/map.service';
import type { DiagnosticStep } from '@core/shell/diagnostic/diagnostic-record';
import { ConsentComponent } from '@core/shell/diagnostic/steps/consent.component';
import { ScreenComponent } from '@core/shell/diagnostic/steps/screen.component';
import { IntroComponent } from '@core/shell/diagnostic/steps/intro.component';
import { testStep } from '@core/shell/diagnostic/test-step.base';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { TranslatePipe } from '@ngx-translate/core';

const FILL = 'rgba(97,123,214,0.19)';
const OUTLINE = '#617BD6';
const CLOSE = 14;
/**
 * The order matters: the gauge works with the index, and validInformation takes 0 as right and
 * anything above as wrong.
 */
const GRADES = ['correct', 'imprecise', 'incorrect'];

/** Shows the phone's position on a map, and asks the passenger whether it is right. */
@Component({
  selector: 'app-geolocation',
  imports: [
    ConsentComponent,
    DsButtonComponent,
    DsButtonLightComponent,
    IntroComponent,
    IonToggle,
    QuenvoMapComponent,
    RangeJaugeComponent,
    ScreenComponent,
    TranslatePipe,
  ],
  templateUrl: './geolocation.component.html',
  styleUrls: ['./geolocation.component.scss', '../steps/toggles.scss'],
})
export class GeolocationComponent {
  private readonly geolocation = inject(GeolocationService);
  private readonly geocoder = inject(GeocoderService);
  private readonly toaster = inject(ToasterService);
  private readonly i18n = inject(I18nService);
  private readonly test = testStep('geolocation');
  private readonly map = viewChild(QuenvoMapComponent);

  readonly step = input<DiagnosticStep>('geolocation');
  readonly changeStep = output<DiagnosticStep>();

  protected readonly iconEnum = IconEnum;
  /**
   * Follows the step input, with two steps of its own that the parent never learns about.
   */
  protected readonly innerStep = linkedSignal<DiagnosticStep | 'map' | 'badGeolocation'>(() => this.step());
  protected readonly jaugeTextes = GRADES.map((grade) => this.i18n.instant(`diagnostic.geolocation.${grade}`));
  protected readonly activeIndex = signal(0);
  protected readonly isSearching = signal(false);
  protected readonly address = signal<string | undefined>(undefined);
  /**
   * The first two are answers that get stored; useData only decides whether a report is sent.
   */
  protected readonly settingsForm = { otherApp: signal(false), precise: signal(false), useData: signal(false) };
  /** Whether this test is part of the whole check, which goes on with the camera. */
  private readonly isStarter = computed(() => this.step() === 'geolocation-from-starter');
  /**
   * Lets a search that is still running notice that the component was destroyed.
   */
  private isOver = false;

  constructor() {
    inject(DestroyRef).onDestroy(() => (this.isOver = true));
  }

  protected displayMap(): void {
    this.address.set(undefined);
    this.innerStep.set('map');
  }

  protected async initMap(): Promise<void> {
    // Remembered before waiting, to compare it with the map that is shown when the position
    // arrives.
    const map = this.map();
    this.toaster.enabled({ content: 'diagnostic.geolocation.retreive' });
    this.isSearching.set(true);
    const position = await this.findPosition();
    this.isSearching.set(false);
    // After leaving the map step and coming back, map() returns another instance, or undefined if
    // the step is still closed. Drawing on the old map would be pointless, and the toast below
    // would appear out of place.
    if (this.isOver || map !== this.map()) return;
    this.toaster.enabled({ content: 'diagnostic.geolocation.here', priority: 2 });
    if (!map || !position) return;
    this.draw(map, position);
    // The marker is drawn before this wait, so a slow address lookup doesn't hold it back.
    this.address.set(await this.findAddress(position));
  }

  protected clickJauge(index: number): void {
    this.activeIndex.set(index);
  }

  protected async validInformation(): Promise<void> {
    // Index 1 or 2 means the position is off, so nothing is saved yet and the questions come
    // first.
    if (this.activeIndex() > 0) return this.innerStep.set('badGeolocation');
    this.test.tell(true);
    // Clears answers left from an earlier failure, as they no longer apply to a passed test.
    await this.test.save((found) => ({ ...found, GEOLOCATION: { state: true, precise: null, otherApp: null } }));
    await this.end();
  }

  protected readonly reportInformation = busy(async (): Promise<void> => {
    const { otherApp, precise, useData } = this.settingsForm;
    const answers = { otherApp: otherApp(), precise: precise() };
    await this.test.save((found) => ({ ...found, GEOLOCATION: { state: false, ...answers } }));
    // A report leaves only with consent, but the result is saved on the phone either way.
    if (useData()) this.test.report(answers);
    this.test.tell(false);
    await this.end();
  });

  protected readonly end = async (): Promise<void> => {
    // Checked first because the whole check can run on the page too, where it must go on to the
    // camera instead of returning to the list.
    if (this.isStarter()) this.changeStep.emit('camera');
    else if (this.test.isOnPage()) this.changeStep.emit(undefined);
    else await this.test.sheet.close();
  };

  /**
   * Asks for a new position instead of using the last one: passengers who have just allowed access to it want to see the effect.
   */
  private async findPosition(): Promise<DevicePosition | null> {
    await this.geolocation.watchPosition();
    // Falls back to the last known position if no new one comes; the result is null only if that
    // is missing as well.
    return (await this.geolocation.getCurrentPosition()) ?? this.geolocation.currentPosition.value;
  }

  private draw(map: QuenvoMapComponent, { coords: { longitude, latitude, accuracy } }: DevicePosition): void {
    // Longitude comes first, the reverse of the usual spoken order.
    const coord: [number, number] = [longitude, latitude];
    // With an accuracy of 0 or none there is no circle to draw, only the marker.
    if (accuracy) {
      // Accuracy is in metres, the circle in pixels. Latitude is needed because on a Mercator map
      // the same distance covers more pixels further from the equator.
      const radius = growTo(MapService.metersToPixelsAtMaxZoom(accuracy, latitude));
      void map.addItem({ id: '', coord }, 'accuracy', 1, FILL, OUTLINE, radius, 1);
    }
    map.addSymbol(coord, null, 'current-location');
    const here = this.i18n.instant('diagnostic.geolocation.here');
    map.addPopup(coord, here, { className: 'position', anchor: 'top', withClickEevent: false });
    map.jumpTo({ center: coord, zoom: CLOSE });
  }

  private async findAddress({ coords }: DevicePosition): Promise<string | undefined> {
    const answer = await this.geocoder.reverse_address(coords.longitude, coords.latitude).catch(() => null); // the address is optional
    // A failed lookup and an empty list of addresses both end in undefined, which leaves the
    // address blank.
    return answer?.addresses[0]?.address.freeformAddress;
  }
}
