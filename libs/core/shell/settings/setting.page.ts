/*
 * Shows the version and lets the passenger change the language, with two hidden gestures for
 * pointer and tap handlers. A language choice runs from the form control through changeLanguage,
 * which loads the texts, then confirms with a toast and saves the locale for a connected user; if
 * loading fails, it puts the former choice back. The pointer methods share one timer and the
 * isPress flag, which also tells devMode to ignore the tap that ends a long press. Ionic's enter
 * and leave hooks refresh the shown values and stop the timer.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, distinctUntilChanged, EMPTY, from, switchMap } from 'rxjs';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { SwitchEnvService } from '@core/shell/update/switch-env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { SettingsLanguages } from '@core/foundation/language/languages';
import { ModalService } from '@core/foundation/modals/modal.service';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { QUICK_TEST } from '@core/shell/developer/debuggueur.sheet';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { appVersion } from '@core/shell/update/app-version';
import { DeveloperModeService } from '@core/shell/developer/developer-mode.service';

/**
 * After this time a touch counts as a long press. The quick test opens OPENED_MS later, so 1250 ms
 * after the finger came down.
 */
const PRESS_MS = 250;
const OPENED_MS = 1000;
/** Distance that a finger may move during a long press: it never rests quite still. */
const STILL_PX = 10;

/** The settings: the app's version and its language. */
@Component({
  selector: 'app-setting',
  imports: [FormInputComponent, HeaderPageClassicComponent, IonContent, TranslatePipe],
  templateUrl: './setting.page.html',
  styleUrl: './setting.page.scss',
})
export class SettingPage {
  private readonly config = inject(ConfigService);
  private readonly i18n = inject(I18nService);
  private readonly env = inject(EnvService).getEnv();
  private readonly switchEnv = inject(SwitchEnvService);
  private readonly users = inject(UserService);
  private readonly toaster = inject(ToasterService);
  private readonly modals = inject(ModalService);
  private readonly developerMode = inject(DeveloperModeService);

  protected readonly zibo = this.config.getConfig('global.image.zibo');
  protected readonly version = appVersion(this.env.version) ?? this.env.version;
  protected readonly environment = signal('production');
  protected readonly showLanguages = this.config.getConfig('settings.language.show');
  protected readonly listLanguage = SettingsLanguages.map((language) => ({
    ...language,
    id: this.i18n.checkIfFrOrFRV(language.id),
  }));
  protected readonly languageForm = new FormGroup({
    language: new FormControl(this.i18n.getLang().code as string, { nonNullable: true, validators: Validators.required }),
  });
  /** The language chosen last. Its texts may still be loading. */
  private language = this.i18n.getLang().code as string;
  /**
   * Number of taps counted so far. It is not reset while this page instance lives.
   */
  private iteratorDevMode = 0;
  /** Timer of a long press on the version. A short tap must not open what the press opens. */
  private press?: ReturnType<typeof setTimeout>;
  private isPress = false;
  private pressedAt = { clientX: 0, clientY: 0 };

  constructor() {
    this.onChanges();
  }

  /**
   * The language field is set before the form, so that the change event raised by setValue finds
   * the same code and changeLanguage returns at once, without a toast.
   */
  ionViewWillEnter(): void {
    this.environment.set(this.switchEnv.getEnv());
    this.language = this.i18n.getLang().code;
    this.languageForm.setValue({ language: this.language });
  }

  /**
   * Ionic can keep a left page alive, so a running timer would otherwise open the quick test over
   * another page.
   */
  ionViewWillLeave(): void {
    clearTimeout(this.press);
  }

  /**
   * Errors are caught inside switchMap: caught outside, the first failure would end the stream and
   * later choices would do nothing. takeUntilDestroyed without an argument needs an injection
   * context, hence the call from the constructor.
   */
  private onChanges(): void {
    this.languageForm.controls.language.valueChanges
      .pipe(
        distinctUntilChanged(),
        switchMap((code) => from(this.changeLanguage(code)).pipe(catchError(() => EMPTY))),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  /** Changes the app's language, even if the choice can't be saved in the account. */
  private async changeLanguage(code: string): Promise<void> {
    const former = this.language;
    if (code === former) return;
    // Set before the wait, so that a call still waiting can see that a newer choice has replaced
    // its own.
    this.language = code;
    try {
      await this.i18n.setLang(code);
    } catch {
      if (this.language !== code) return; // another language was chosen meanwhile
      // Restored before setValue, for the same reason as on entering. If "en" fails after "fr",
      // the form goes back to "fr", and the resulting call finds "fr" as the current language and
      // stops.
      this.language = former;
      this.languageForm.setValue({ language: former });
      this.toaster.enabled({ content: 'setting.languageNotLoaded', type: ToastType.WARN });
      return;
    }
    this.toaster.enabled({
      id: 'changeLanguage',
      content: 'setting.changeLanguage',
      image: this.zibo.ZIBO_OK,
      time: 5000,
      type: ToastType.CONFIRM,
    });
    // Comes after the toast; a failure here ends in catchError and leaves the new language in
    // place.
    if (this.users.isConnected()) await this.users.update({ attributes: { locale: this.i18n.returnKnownLanguage() } });
  }

  /** Starts the timer of a long press on the version, which opens the quick test a second later. */
  protected startInterval({ clientX, clientY }: PointerEvent): void {
    this.pressedAt = { clientX, clientY };
    this.isPress = false;
    clearTimeout(this.press);
    // The same field holds first the short timer, then the one that opens the test, so a single
    // clearTimeout cancels whichever is running.
    this.press = setTimeout(() => {
      this.isPress = true;
      this.press = setTimeout(() => void this.modals.open(QUICK_TEST), OPENED_MS);
    }, PRESS_MS);
  }

  /** Cancels the long press if the finger moves: the passenger is selecting the text. */
  protected followPress({ buttons, clientX, clientY }: PointerEvent): void {
    // Straight-line distance from where the finger came down: 6 across and 8 down make 10, which
    // is still allowed, while 9 and 8 make about 12 and cancel. Moves without a pressed button are
    // ignored.
    const moved = Math.hypot(clientX - this.pressedAt.clientX, clientY - this.pressedAt.clientY);
    if (buttons && moved > STILL_PX) clearTimeout(this.press);
  }

  /**
   * Released after 100 ms, the press is cancelled. Released after 400 ms, isPress is already true
   * and the quick test still opens.
   */
  protected endPress(): void {
    if (!this.isPress) clearTimeout(this.press);
  }

  protected devMode(): void {
    if (this.isPress) return;
    if (!this.developerMode.isStaff(this.users.current()?.email)) return;
    // Passes the count before raising it, so the first tap gives 0.
    void this.developerMode.tap(this.iteratorDevMode++);
  }
}
