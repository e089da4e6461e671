import { afterNextRender, Component, DestroyRef, type ElementRef, inject, input, output, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { KeyboardService } from '@core/foundation/device/keyboard.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CbService } from '@core/payment/card/cb.service';
import { GestureController } from '@ionic/angular/gesture-controller';
import { Platform } from '@ionic/angular/platform';
import { TranslatePipe } from '@ngx-translate/core';
import { skip } from 'rxjs';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';

/** The control reacts only after this time: until then, the sheet around it is still opening. */
const READY_AFTER_MS = 700;
const CONFIRMED_FROM = 0.85;
const STEP_BY_KEY = 0.25;
/** Distance between the knob and the end of the track, in pixels. */
const RIM = 2;

/**
 * Confirms by a slide, so that no accidental tap starts a payment or a validation. A press by keyboard or screen reader confirms
 * too.
 */
@Component({
  selector: 'app-swipe-to-action',
  imports: [IconComponent, SpinnerComponent, TranslatePipe],
  templateUrl: './swipe-to-action.component.html',
  styleUrl: './swipe-to-action.component.scss',
  host: { '[class.disabled]': 'disable()', '[class.with-text]': 'text()', '[style.--progress]': 'shownStep()' },
})
export class SwipeToActionComponent {
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);
  private readonly keyboard = inject(KeyboardService);
  private readonly gestures = inject(GestureController);
  private readonly isAndroid = inject(Platform).is('android');
  private readonly allowOfflinePurchase = inject(ConfigService).getConfig('offline.purchase.allow');

  readonly disable = input<boolean | null>(false);
  /** Translation key. */
  readonly text = input<string | null>();
  readonly callback = output();
  /** Emits how far the knob has moved, from 0 to 1. */
  readonly swiperPercentage = output<number>();

  protected readonly iconEnum = IconEnum;
  protected readonly isReady = signal(false);
  protected readonly loading = signal(false);
  /** Position at which the knob is drawn, from 0 to 1. Without a connection it doesn't follow the finger. */
  protected readonly shownStep = signal(0);
  private swipeToActionStep = 0;
  private userIsOnline = false;
  private isFinger = true;
  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');
  private readonly knob = viewChild.required<ElementRef<HTMLElement>>('knob');

  constructor() {
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const timer = setTimeout(() => this.listen(destroyRef), READY_AFTER_MS);
      destroyRef.onDestroy(() => clearTimeout(timer));
    });
    inject(CbService)
      .$cbDirectPaymentClosed.pipe(skip(1), takeUntilDestroyed())
      .subscribe(() => this.release());
  }

  /** Moves the knob back for another try. The parent calls this when the action that `callback` started is over or refused. */
  release(): void {
    this.swipeToActionStep = 0;
    this.shownStep.set(0);
    this.loading.set(false);
    this.swiperPercentage.emit(0);
  }

  protected followKey(event: KeyboardEvent): void {
    const step = { ArrowRight: STEP_BY_KEY, ArrowLeft: -STEP_BY_KEY }[event.key];
    if (!step || !this.canMove()) return;
    event.preventDefault();
    if (this.swipeToActionStep === 0) this.begin();
    this.moveTo(this.swipeToActionStep + step);
    if (this.swipeToActionStep === 1) this.end();
  }

  /**
   * Remembers whether a finger touches the control. VoiceOver's touches have no size. Fingers have none either on some Android
   * phones, so there every touch counts as a finger.
   */
  protected touch({ width, height }: PointerEvent): void {
    this.isFinger = this.isAndroid || width > 0 || height > 0;
  }

  /**
   * Confirms a press by keyboard or screen reader, not a finger's tap. Enter and Space click with a `detail` of 0, TalkBack
   * clicks while the button is still down.
   */
  protected press({ detail, buttons }: MouseEvent): void {
    const isTap = detail !== 0 && buttons !== 1 && this.isFinger;
    if (isTap || !this.canMove()) return;
    this.begin();
    this.moveTo(1);
    this.end();
  }

  private canMove(): boolean {
    return this.isReady() && !this.disable() && !this.loading();
  }

  private listen(destroyRef: DestroyRef): void {
    const gesture = this.gestures.create({
      el: this.knob().nativeElement,
      gestureName: 'validateCart',
      direction: 'x',
      threshold: 0,
      disableScroll: true,
      canStart: () => this.canMove(),
      onStart: () => this.begin(),
      onMove: ({ deltaX }) => this.moveTo(deltaX / this.maxTranslate),
      // A quick flick ends before its last move is reported.
      onEnd: ({ deltaX }) => {
        this.moveTo(deltaX / this.maxTranslate);
        this.end();
      },
    });
    gesture.enable();
    destroyRef.onDestroy(() => gesture.destroy());
    this.isReady.set(true);
  }

  /** How far the knob can move, in pixels. */
  private get maxTranslate(): number {
    return this.track().nativeElement.clientWidth - this.knob().nativeElement.offsetWidth - 2 * RIM;
  }

  private begin(): void {
    this.userIsOnline = this.internet.checkNetworkState() || this.allowOfflinePurchase;
    if (!this.userIsOnline) this.toaster.enabled({ content: 'other.needConnectionToPayment' });
  }

  private moveTo(step: number): void {
    this.swipeToActionStep = Math.min(1, Math.max(0, step));
    if (this.userIsOnline) this.shownStep.set(this.swipeToActionStep);
    this.swiperPercentage.emit(this.swipeToActionStep);
  }

  /** Confirms without a connection too: the page that listens to `callback` refuses by itself. */
  private end(): void {
    if (this.swipeToActionStep < CONFIRMED_FROM) return this.release();
    (document.activeElement as HTMLElement | null)?.blur();
    this.keyboard.hide();
    this.shownStep.set(1);
    this.loading.set(true);
    this.swiperPercentage.emit(1);
    this.callback.emit(); // last, as the parent may call `release` at once
  }
}
