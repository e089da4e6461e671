/*
 * Lays the tickets out in a row, scrolls to the requested one and remembers which one is in view.
 * That ticket decides whether another validation is offered, and it becomes the sheet's answer
 * when the passenger asks for one. Meanwhile the tickets are loaded again for as long as an
 * operator's code is still to come. The loading, the brighter screen and the size observer all end
 * with the component.
 */
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { findSlideInView } from '@core/design/lists/slide-in-view';
import { BrightnessService } from '@core/foundation/device/brightness.service';
import { ClockService } from '@core/foundation/language/clock.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import { getTicketState, TicketState } from '@core/tickets/rules/ticket-state';
import { canRevalidate } from '@core/tickets/ticketing/ticket-sections';
import { TranslatePipe } from '@ngx-translate/core';
import { OperatorCodeService } from './operator-code.service';
import { ValidTicketComponent } from './valid-ticket.component';
import type { VALID } from './valid.sheet';

/** Milliseconds until the sheet has opened. */
const OPENING_MS = 300;

/** Shows the tickets in use to an inspector, side by side on a bright screen. */
@Component({
  selector: 'app-valid',
  imports: [IconComponent, ModalComponent, TranslatePipe, ValidTicketComponent],
  templateUrl: './status.component.html',
  styleUrl: './status.component.scss',
})
export class StatusComponent {
  protected readonly sheet = thisSheet<typeof VALID>();
  private readonly codes = inject(OperatorCodeService);
  private readonly tick = toSignal(inject(ClockService).tick);
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');

  readonly tickets = input<Ticket[]>([]);
  readonly ticket = input<Ticket>();
  readonly index = input(0);
  readonly clickFromHome = input(false);

  protected readonly iconEnum = IconEnum;
  /**
   * The single ticket is added last, so the places in `tickets`, which `index` counts, stay the
   * same: after two tickets it has place 2.
   */
  protected readonly all = inject(MyTicketsService).newestOf(() => {
    const ticket = this.ticket();
    return ticket ? [...this.tickets(), ticket] : this.tickets();
  });
  /** Place of the ticket in view. */
  private readonly place = linkedSignal(() => this.index());
  /**
   * Undefined if the list has no ticket at that place, for example when it is empty. The place
   * starts at `index`, moves with `follow`, and starts over if `index` changes.
   */
  private readonly active = computed<Ticket | undefined>(() => this.all()[this.place()]);
  protected readonly canRevalidate = computed(() => {
    // Read only so that this is computed again as time passes. A ticket can end without a change
    // in any other signal.
    this.tick();
    const ticket = this.active();
    return !!ticket && canRevalidate(ticket) && getTicketState(ticket) !== TicketState.COMPLETED;
  });

  /** Whether the sheet has opened. Until then only the first ticket is drawn, so that the inspector sees it sooner. */
  protected readonly hasOpened = signal(false);

  constructor() {
    // A separate computed, so that the effect runs again only when the answer flips. Otherwise a
    // change in the list would start a new loop, back at the shortest pause.
    const isCodeComing = computed(() => this.all().some((ticket) => this.codes.isComing(ticket)));
    effect((onCleanup) => {
      if (!isCodeComing()) return;
      // Belongs to one run of the effect. The cleanup sets it when no code is awaited any more or
      // the component goes, and the loop stops at its next check, after the pause in progress.
      let isOver = false;
      onCleanup(() => (isOver = true));
      void this.codes.loadUntil(() => isOver);
    });
    const destroyRef = inject(DestroyRef);
    // Raising the brightness returns the function that undoes it, which has to be called when the
    // sheet goes.
    const restore = inject(BrightnessService).raise();
    destroyRef.onDestroy(() => void restore());
    afterNextRender(() => {
      // The list can't be scrolled before the sheet begins to rise: until then, nothing has a size.
      const rising = new ResizeObserver(() => this.row().nativeElement.clientWidth && this.begin(rising));
      rising.observe(this.row().nativeElement);
      // Covers a sheet that is destroyed before its row ever had a width.
      destroyRef.onDestroy(() => rising.disconnect());
    });
  }

  private begin(rising: ResizeObserver): void {
    // Must happen once only: a later change of size, such as a turn of the phone, would otherwise
    // scroll the row back to the ticket at `index`.
    rising.disconnect();
    // With no slide at this place nothing scrolls, but the sheet still counts as opened after the
    // delay.
    const slide = this.row().nativeElement.children[this.index()];
    slide?.scrollIntoView({ inline: 'center', block: 'nearest', behavior: 'instant' });
    setTimeout(() => this.hasOpened.set(true), OPENING_MS);
  }

  protected follow(): void {
    this.place.set(findSlideInView(this.row().nativeElement));
  }

  protected async revalidate(): Promise<void> {
    // Checks again at the moment of the tap, and closes with the ticket in view as the answer for
    // the opener.
    if (this.canRevalidate()) await this.sheet.close(this.active());
  }
}
