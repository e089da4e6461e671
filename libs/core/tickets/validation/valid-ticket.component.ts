import {
  afterNextRender,
  ChangeDetectorRef,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { PictureProfileComponent } from '@core/account/pictures/picture-profile.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { serviceSlug } from '@core/foundation/network/services';
import { I18nService } from '@core/foundation/language/i18n.service';
import { writeDate } from '@core/foundation/language/write-date';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { fullName, type Ticket } from '@core/foundation/passenger/user-state';
import { DsTimeLeftComponent } from '@core/tickets/cards/time-left.component';
import { QrcodeComponent } from '@core/tickets/codes/qrcode.component';
import { StampDailyCodeComponent } from '@core/tickets/codes/stamp-daily-code.component';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { TicketDatesComponent } from './ticket-dates.component';
import { TicketTripComponent } from './ticket-trip.component';

/**
 * Layouts that leave more and more room for the code. "low" has a smaller photo or none, "tight" also smaller fonts and the trip
 * below the code, and "long" scrolls, with the code before the dates.
 */
const SHAPES = ['whole', 'low', 'tight', 'long'] as const;

/** A ticket in use, with all that an inspector wants to see at once: the passenger, the end of the ticket, and its code. */
@Component({
  selector: 'app-valid-ticket',
  imports: [
    DsTimeLeftComponent,
    IconComponent,
    PictureProfileComponent,
    QrcodeComponent,
    SelectTranslationPipe,
    StampDailyCodeComponent,
    TicketDatesComponent,
    TicketTripComponent,
    TranslatePipe,
  ],
  templateUrl: './valid-ticket.component.html',
  styleUrl: './valid-ticket.component.scss',
})
export class ValidTicketComponent {
  private readonly record = inject(UserRecordService);
  private readonly ticketing = inject(TicketingService);
  private readonly i18n = inject(I18nService);
  private readonly useDynamicFares = inject(ConfigService).getConfig('shop.buy.decision-helper.use-dynamic-fares');

  private readonly changes = inject(ChangeDetectorRef);
  private readonly top = viewChild.required<ElementRef<HTMLElement>>('top');

  readonly ticket = input.required<Ticket>();

  protected readonly shape = signal<(typeof SHAPES)[number]>('whole');
  protected readonly hasRoomForTrip = computed(() => this.shape() === 'whole' || this.shape() === 'low');
  protected readonly iconEnum = IconEnum;
  /** Name of the passenger. After a start without a connection their record is missing, and the ticket itself has the name. */
  protected readonly holder = computed(() => {
    const [first] = this.ticket().passengers;
    return fullName(this.record.current() ?? { firstName: first?.firstname, lastName: first?.lastname });
  });
  protected readonly serviceIcon = computed(
    () => IconEnum.SERVICES[serviceSlug(this.ticket().service.id).toUpperCase()] ?? IconEnum.FAR.faBus,
  );
  /** Null if the logo can't be loaded. */
  protected readonly logo = linkedSignal<string | null>(() =>
    this.ticketing.getProductAsset(this.ticket(), this.ticket().service.id),
  );
  protected readonly count = computed(() => {
    const passengers = this.ticket().lastValidValidation?.passengers ?? 1;
    return passengers > 1 ? `${passengers}x ` : '';
  });
  protected readonly trip = computed(() => {
    const { origin, destination } = this.ticket();
    return this.useDynamicFares && origin && destination ? { origin, destination } : null;
  });
  protected readonly validations = computed(() => {
    const { validations } = this.ticket().validations;
    return validations.length > 1
      ? validations.map(({ id, state, createdAt }) => ({
          id,
          state,
          hasFailed: state === 'INVALID',
          time: writeDate(createdAt, this.i18n.instant('other.dayAtTime')),
        }))
      : [];
  });

  constructor() {
    const sizes = new ResizeObserver(() => this.makeRoom());
    inject(DestroyRef).onDestroy(() => sizes.disconnect());
    afterNextRender(() => {
      const top = this.top().nativeElement;
      for (const part of [top, ...top.children]) sizes.observe(part);
    });
  }

  /** Chooses the first layout in which everything fits. Runs before the browser paints, so that the others are never seen. */
  private makeRoom(): void {
    const top = this.top().nativeElement;
    for (const shape of SHAPES) {
      this.shape.set(shape);
      this.changes.detectChanges();
      if (top.scrollHeight <= top.clientHeight) return;
    }
  }
}
