/*
 * Builds the greeting from the weather, the date, the time of day and the passenger's name.
 * `answer` loads the weather once the page has been shown, `weather` picks between that and the
 * stored one, and the texts and icon are computed from it, with a special day or a plain greeting
 * as fallback. Effects in the constructor store weather and name for the next start, and ask for
 * new weather when the last request is too old.
 */
import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ConfigService } from '@core/foundation/config/config.service';
import { ClockService } from '@core/foundation/language/clock.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { toLocalTime } from '@core/foundation/language/local-time';
import { loaded } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ZiboImages } from '@core/foundation/pictures/zibo-images';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { wasShown } from '@core/home/home-page/was-shown.base';
import { TranslatePipe } from '@ngx-translate/core';
import { getDayPart } from './day-part';
import { findSpecialDay, toDay } from './special-days';
import { type WeatherInfo, WeatherService } from './weather.service';

const PICTURES = 'libs/core/assets/images/weather/';
/** Age from which the weather is loaded again. */
const KEPT_MS = 600_000;

/**
 * `at` is the time of loading in milliseconds, stored along with the weather so that its age can
 * be judged after a restart.
 */
interface Seen extends WeatherInfo {
  at: number;
}

/** Greets the passenger, with the weather and a picture of the mascot Zibo. */
@Component({
  selector: 'app-home-weather',
  imports: [TranslatePipe],
  templateUrl: './weather.component.html',
  styleUrl: './weather.component.scss',
  host: { '[class.noInternet]': '!hasInternet()', '[style.color]': 'color()' },
})
export class HomeWeatherComponent {
  private readonly weatherService = inject(WeatherService);
  private readonly lastSeen = inject(LastSeenService);
  private readonly user = inject(UserRecordService).current;
  private readonly passenger = thisPassenger();
  private readonly network = inject(NetworkService).current;
  private readonly tick = toSignal(inject(ClockService).tick);
  protected readonly zibo = inject(ConfigService).getConfig('global.image.zibo');
  private readonly pictures = (this.zibo as unknown) === ZiboImages ? `${PICTURES}zibo/` : PICTURES;

  readonly hasInternet = input(true);
  readonly color = input('var(--yd-weather-text)');
  /** Whether the page is in view. */
  readonly inScreen = input(false);

  private readonly wasShown = wasShown(this.inScreen);
  /**
   * The network's id is the key: another network loads anew, and nothing is requested before the
   * first view.
   */
  private readonly answer = loaded(
    () => (this.wasShown() ? this.network()?.id : undefined),
    async (): Promise<Seen | null> => {
      // Set before the request, so that a failed one also counts and is not repeated at the next
      // tick.
      this.lastWeatherRequest = Date.now();
      const weather = await this.weatherService.getWeather();
      return weather && { ...weather, at: Date.now() };
    },
  );
  /**
   * Zero means no request yet, which keeps the effect below from refreshing before the first load.
   * Being no signal, it doesn't rerun that effect when set.
   */
  private lastWeatherRequest = 0;

  /** The last known weather. After a failure, it disappears when it gets too old. */
  protected readonly weather = computed(() => {
    // The stored weather only bridges the time until an answer; after a failure it is not
    // consulted.
    const seen =
      this.answer.value() ?? (this.answer.state() === 'failed' ? undefined : this.lastSeen.get<Seen>('weather', KEPT_MS));
    // Age matters only after a failure, so old weather stays visible while its replacement is
    // loading.
    const isOld = this.answer.state() === 'failed' && seen && isOlderThan(seen.at, KEPT_MS);
    return isOld ? undefined : seen;
  });
  /**
   * Both signals are read just to recompute the date, at each tick and whenever the page comes
   * into or leaves view.
   */
  private readonly now = computed(() => {
    this.tick();
    this.inScreen();
    return new Date(); // not luxon, which first reads the network's time zone: that takes an old phone a tenth of a second
  });
  private readonly dayPart = computed(() => getDayPart(this.now()));
  /**
   * Must have the same "DD/MM" form as `toDay`, since the two are compared as strings.
   */
  private readonly birthday = computed(() => {
    const birthdate = this.user()?.attributes?.birthdate;
    return birthdate ? toLocalTime(birthdate).toFormat('dd/MM') : undefined;
  });
  /**
   * Weather takes precedence: on 31/10 the Halloween greeting appears only while no weather is
   * known.
   */
  protected readonly message = computed(() => (this.weather() ? undefined : findSpecialDay(toDay(this.now()), this.birthday())));

  protected readonly isConnected = computed(() => !!this.passenger());
  /** First name from the passenger's record, or the one kept from the last start until the record is loaded. */
  protected readonly firstName = computed(() =>
    this.passenger() ? (this.user()?.firstName ?? this.lastSeen.get<string>('name')) : undefined,
  );
  protected readonly title = computed(() => this.message()?.title ?? `weather.${this.dayPart()}`);
  /**
   * For example, `Clear.inf5` at 08:00 gives `weather.Clear.inf5.text.morning`. Undefined if there
   * is neither weather nor a special day.
   */
  protected readonly text = computed(() => {
    const weather = this.weather();
    return weather ? `weather.${weather.text}.text.${this.dayPart()}` : this.message()?.text;
  });
  /**
   * Drops the temperature range, so `Clear.inf5` becomes `weather.Clear.weather`.
   */
  protected readonly description = computed(() => {
    const condition = this.weather()?.text.split('.')[0];
    return condition && `weather.${condition}.weather`;
  });
  /**
   * A special day's icon is already a full path, so it gets no folder or extension here.
   */
  protected readonly icon = computed(() => {
    const weather = this.weather();
    return weather ? `${this.pictures}${weather.icon}.svg` : (this.message()?.icon ?? `${this.pictures}zibo-hello.svg`);
  });
  /** Whether a sentence about the weather is shown instead of the greeting. */
  protected readonly viewWeather = signal(false);

  constructor() {
    effect(() => {
      const weather = this.answer.value();
      // An empty answer is not stored, so the former entry remains.
      if (weather) this.lastSeen.keep('weather', weather);
    });
    effect(() => {
      const name = this.user()?.firstName;
      if (name && this.passenger()) this.lastSeen.keep('name', name);
    });
    effect(() => {
      this.tick();
      // Nothing is requested while the page is out of view. With a request at 08:00, a return at
      // 08:05 does nothing, and one at 08:15 loads again.
      const isDue = this.inScreen() && this.lastWeatherRequest && isOlderThan(this.lastWeatherRequest, KEPT_MS);
      // Untracked, so that signals read by the refresh don't become triggers of this effect.
      if (isDue) untracked(() => this.answer.refresh());
    });
  }

  /**
   * Opens only if there is a description to show, but can close without one.
   */
  protected setDetailWeather(): void {
    this.viewWeather.update((isOpen) => !isOpen && !!this.description());
  }
}
