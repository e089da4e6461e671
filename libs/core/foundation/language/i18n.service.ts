import { DOCUMENT, inject, Service } from '@angular/core';
import { TranslateLoader, TranslateService } from '@ngx-translate/core';
import { Settings as DateSettings } from 'luxon';
import { firstValueFrom } from 'rxjs';
import { inTime } from '@core/foundation/connectivity/in-time';
import { ConfigService } from '@core/foundation/config/config.service';
import type { LegalUrls } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { availableLang, isLanguageCode, type Language, type LanguageCode } from './languages';
import type { TextsLoader } from './translation-loader';

const { name: STORE, keys } = StorageKeys.DEFAULT;

@Service()
export class I18nService {
  private readonly translate = inject(TranslateService);
  private readonly loader: Partial<TextsLoader> = inject(TranslateLoader);
  private readonly localDb = inject(LocalDbService);
  private readonly env = inject(EnvService);
  private readonly config = inject(ConfigService);
  private readonly document = inject(DOCUMENT);
  /** The language that was chosen last. The texts of an earlier choice may come later, and no longer count. */
  private wanted?: string;

  async initialize(): Promise<void> {
    const stored = await this.localDb.get<string>(STORE, keys.LANG);
    await this.setLang(isLanguageCode(stored) ? stored : this.detectLang(), stored);
  }

  /**
   * Changes the language. Rejects if its texts can't be loaded: then the former language stays. `stored` is the code that the
   * device keeps already, so that it isn't written again.
   */
  async setLang(code: string, stored?: string | null): Promise<void> {
    const lang = this.checkIfFrOrFRV(code);
    this.wanted = lang;
    if (this.translate.getCurrentLang()) await inTime(Promise.resolve(this.loader.load?.(lang)));
    if (this.wanted !== lang) return;
    this.document.documentElement.lang = lang === 'en' ? 'en' : 'fr';
    DateSettings.defaultLocale = lang === 'en' ? 'en' : 'fr';
    await Promise.all([
      stored !== lang && this.localDb.set(STORE, keys.LANG, lang),
      firstValueFrom(this.translate.setFallbackLang(lang)),
      firstValueFrom(this.translate.use(lang)),
    ]);
  }

  getLang(): Language {
    return availableLang[this.currentCode()];
  }

  /** Kept for future editions; none uses it. */
  getListLangAvailable(): Record<LanguageCode, Language> {
    return availableLang;
  }

  instant(key: string, parameters?: Record<string, unknown>): string {
    return this.translate.instant(key, parameters) as string;
  }

  /**
   * Returns the translation key, or `otherwise` if the app has no text for it. For keys that contain a name from the gateway,
   * which may be newer than the app.
   */
  findKey(key: string, otherwise?: string | null): string {
    return this.translate.hasTranslationKey(key) ? key : (otherwise ?? '');
  }

  /** The device's language if the app has it, else English. */
  detectLang(): LanguageCode {
    const device = navigator.language.slice(0, 2).toLowerCase();
    return this.checkIfFrOrFRV(isLanguageCode(device) ? device : 'en') as LanguageCode;
  }

  checkIfFrOrFRV(code: string): string {
    return code === 'fr' && this.env.getEnv()?.hasVouvoiement ? 'frv' : code;
  }

  /**
   * The language for the backend, which knows no formal French. It is read from a signal: a `computed` that calls this follows a
   * change of language.
   */
  returnKnownLanguage(): 'fr' | 'en' {
    return this.currentCode() === 'en' ? 'en' : 'fr';
  }

  returnLegalUrlAccordingToLanguage(legalKey: string): string | undefined {
    const { legalsUrls, legalsUrlsOtherLanguage } = this.env.getEnv();
    const links = this.config.getConfig('legalsUrls.english.enabled') ? legalsUrlsOtherLanguage : legalsUrls;
    return links?.[legalKey as keyof LegalUrls];
  }

  private currentCode(): LanguageCode {
    const code = this.translate.getCurrentLang();
    return isLanguageCode(code) ? code : 'fr';
  }
}
