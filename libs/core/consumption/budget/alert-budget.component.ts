/*
 * Lets the passenger pick a whole amount from 0 to 100 and stores it as a budget in hundredths.
 * The amount signal is the shared state: it starts from the budget passed in, and is reset when
 * that input changes. Carousel and keys write to it, a render effect moves the carousel to match,
 * and saving turns it into a set or a delete before the sheet closes.
 */
import {
  afterRenderEffect,
  Component,
  CUSTOM_ELEMENTS_SCHEMA,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { type Budget, ConsumptionService } from '@core/consumption/history/consumption.service';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { IonRange } from '@ionic/angular/ion-range';
import { TranslatePipe } from '@ngx-translate/core';
import { register, type SwiperContainer } from 'swiper/element';

register();

const HIGHEST = 100;
const CAROUSEL = { slidesPerView: 4.5, centeredSlides: true, slideToClickedSlide: true };

const STEPS: Partial<Record<string, number>> = {
  ArrowRight: 1,
  ArrowUp: 1,
  End: HIGHEST,
  ArrowLeft: -1,
  ArrowDown: -1,
  Home: -HIGHEST,
};

/** Returns the budget in major units, such as euros. At least 1, since saving 0 deletes the budget. */
const amountOf = ({ maxAmount }: Budget) => Math.min(Math.max(Math.round(maxAmount / 100), 1), HIGHEST);

/** Sets the monthly sum from which the passenger is warned, by a carousel or a slider. 0 deletes the budget. */
@Component({
  selector: 'app-alert-budget',
  imports: [DsButtonComponent, IonRange, ModalComponent, TranslatePipe],
  templateUrl: './alert-budget.component.html',
  styleUrl: './alert-budget.component.scss',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
})
export class AlertBudgetComponent {
  private readonly consumptions = inject(ConsumptionService);
  private readonly sheet = thisSheet();
  private readonly carousel = viewChild.required<ElementRef<SwiperContainer>>('carousel');

  readonly numberBudget = input<Budget | null>();

  protected readonly icon = IconEnum.FAR.faCheckCircle;
  /**
   * Holds 101 entries in which index and amount are equal, which is why a slide's index can serve
   * as the amount.
   */
  protected readonly amounts = Array.from({ length: HIGHEST + 1 }, (_, amount) => amount);
  protected readonly marks = [1, 50, HIGHEST];
  /** In major units of the network's currency, such as euros. */
  protected readonly amount = linkedSignal(() => {
    const budget = this.numberBudget();
    return budget ? amountOf(budget) : 1;
  });

  constructor() {
    afterRenderEffect(() => {
      const [element, amount] = [this.carousel().nativeElement, this.amount()];
      // Skipping the move when the carousel is already there keeps a swipe, just written to amount
      // by follow(), from causing a second move.
      if (element.swiper) return void (element.swiper.activeIndex !== amount && element.swiper.slideTo(amount, 0));
      // On the first run no swiper exists yet. The options have to be on the element before
      // initialize() reads them.
      Object.assign(element, CAROUSEL, { initialSlide: amount }).initialize();
    });
  }

  protected readonly save = busy(async () => {
    const [amount, budget] = [this.amount(), this.numberBudget()];
    // Choosing 25 stores 2500. Choosing 0 without an existing budget sends nothing. If a call
    // rejects, the close below is skipped.
    if (amount) await this.consumptions.setAlertBudget(amount * 100);
    else if (budget) await this.consumptions.deleteAlertBudget(budget.id);
    await this.sheet.close();
  });

  /** Reads the amount from the carousel, which reports slides even before it is ready. */
  protected follow(): void {
    const { swiper } = this.carousel().nativeElement as Partial<SwiperContainer>;
    if (swiper) this.amount.set(swiper.activeIndex);
  }

  protected step(event: KeyboardEvent): void {
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    // From 30, End gives 130 and Home gives -70, which the clamp turns into 100 and 0.
    this.amount.update((amount) => Math.min(Math.max(amount + step, 0), HIGHEST));
  }
}
