import { inject, Service } from '@angular/core';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';

const GEOLOCATION_ERRORS: Record<number, string> = {
  1: 'errors.geolocation.permission_denied',
  2: 'errors.geolocation.position_unavailable',
  3: 'errors.geolocation.timeout',
};

/** Writes to the console. In production only errors are written. */
@Service()
export class LogService {
  private readonly env = inject(EnvService);
  private readonly i18n = inject(I18nService);
  private readonly toaster = inject(ToasterService);

  debug(...values: unknown[]): void {
    if (this.isOn() && !this.env.getEnv().production) console.log(...values);
  }

  /** Kept for future editions; none uses it. */
  warn(...values: unknown[]): void {
    if (this.isOn() && !this.env.getEnv().production) console.warn(...values);
  }

  error(...values: unknown[]): void {
    if (this.isOn()) console.error(...values);
  }

  /** Kept for future editions; none uses it. */
  geolocationError(code: number): string {
    return this.i18n.instant(GEOLOCATION_ERRORS[code] ?? 'errors.geolocation.unknown');
  }

  /** Kept for future editions; none uses it. */
  networkError(text: string): void {
    this.toaster.enabled({ content: text });
  }

  private isOn(): boolean {
    return this.env.getEnv().log;
  }
}
