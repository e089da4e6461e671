import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { EnvService } from '@core/foundation/environment/env.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { NetworkService } from '@core/foundation/network/network.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { getTemperature, getWeatherIconInfo, type WeatherAnswer, WeatherApi, type WeatherLook } from './weather-conditions';

/** The weather at the passenger's position. */
export interface WeatherInfo extends WeatherLook {
  temperature: number;
}

/** Loads the weather at the passenger's position, or at the network's centre if that is unknown. */
@Service()
export class WeatherService {
  private readonly http = inject(HttpClient);
  private readonly position = inject(GeolocationService).currentPosition;
  private readonly network = inject(NetworkService).current;
  private readonly env = inject(EnvService);
  private readonly host = inject(SETTINGS).weatherHost;

  /** Null if the weather can't be loaded or has no known condition. The greeting is then shown without it. */
  async getWeather(): Promise<WeatherInfo | null> {
    const [longitude, latitude] = this.network()?.region?.center.coordinates ?? [];
    const { coords } = this.position.value ?? {};
    const answer = await this.requestWeather(coords?.latitude ?? latitude, coords?.longitude ?? longitude).catch(() => null);
    const look = answer && getWeatherIconInfo(answer);
    return look ? { ...look, temperature: getTemperature(answer) } : null;
  }

  private requestWeather(latitude: unknown, longitude: unknown): Promise<WeatherAnswer> {
    return firstValueFrom(this.http.get<WeatherAnswer>(this.getWeatherAPIUrl(latitude, longitude)));
  }

  private getWeatherAPIUrl(latitude: unknown, longitude: unknown): string {
    const query = { lat: latitude, lon: longitude, appid: this.env.getEnv().weather_token, units: 'metric' };
    return `${this.host}${WeatherApi.url}?${new URLSearchParams(Object.entries(query).map(([key, value]) => [key, String(value)]))}`;
  }
}
