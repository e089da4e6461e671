import {
  afterRenderEffect,
  Component,
  computed,
  effect,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { getBadgeColors, type LineColors } from '@core/design/lines/line-colors';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { keepInStep } from '@core/foundation/device/app-returns.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import type { StopSchedule } from '@core/schedules/timetable/route-schedule';
import { TranslatePipe } from '@ngx-translate/core';
import { type RunningLine, RunningLinesService } from './running-lines.service';

/** Width of a stop in the row of stops, in pixels. The style sheet has the same number. */
const STOP_WIDTH = 100;

export interface LinesToDraw {
  lines: AddressMap[];
  /** The chosen line, which is drawn above the others. */
  linesToAnimate: AddressMap[];
}

/** The panel of a stop: the lines that are running there, and the stops of one of them. */
@Component({
  selector: 'app-detail-stoparea',
  imports: [IconComponent, LoadedComponent, PlaceNamePipe, TranslatePipe],
  templateUrl: './detail-stoparea.component.html',
  styleUrls: ['../panel.scss', './detail-stoparea.component.scss'],
})
export class DetailStopareaComponent {
  private readonly running = inject(RunningLinesService);
  private readonly addresses = inject(AddressService);

  readonly stop = input.required<AddressMap>();
  /** Whether only the lines are shown, without the stops. */
  readonly isMinified = input(false);
  /** Whether a header above the map has the stop's name. */
  readonly withHeader = input(false);

  readonly drawLines = output<LinesToDraw>();
  readonly callbackChangeLine = output<RunningLine>();

  protected readonly sort = IconEnum.FAR.faSortAlt;
  protected readonly lines = loaded(
    () => this.stop().id,
    (id) => this.running.getAt(id),
    { limitMs: Infinity }, // `getAt` limits the request for each line
  );
  /** The chosen line. If it no longer runs, the first line. */
  protected readonly lineDetail = linkedSignal<RunningLine[] | undefined, RunningLine | undefined>({
    source: this.lines.value,
    computation: (lines, former) => lines?.find(({ id }) => id === former?.value?.id) ?? lines?.[0],
  });
  /** The chosen direction. Kept when the passenger chooses another line, even one that runs in one direction only. */
  protected readonly indexDirection = signal(0);
  protected readonly routeSchedule = computed(() => {
    const directions = this.lineDetail()?.tripToDisplay;
    return directions?.[this.indexDirection()] ?? directions?.[0];
  });
  private readonly scrollLine = viewChild<ElementRef<HTMLElement>>('scrollLine');

  constructor() {
    effect(() => {
      const lines = this.lines.value()?.map((line) => this.toAddress(line));
      const chosen = untracked(this.lineDetail)?.id;
      const linesToAnimate = lines?.filter(({ id }) => id === chosen) ?? [];
      if (lines?.length) untracked(() => this.drawLines.emit({ lines, linesToAnimate }));
    });
    keepInStep(() => this.lines.refresh());
    // Scrolls the chosen stop to the middle. The first stop begins half a stop's width from the edge.
    afterRenderEffect(() => {
      const [box, schedule] = [this.scrollLine()?.nativeElement, this.routeSchedule()];
      const place = schedule?.stopSchedules.findIndex((stop) => this.isHere(stop)) ?? 0;
      box?.scrollTo({ left: (place + 1) * STOP_WIDTH - box.clientWidth / 2, behavior: 'instant' });
    });
  }

  protected changeLine(line: RunningLine): void {
    this.lineDetail.set(line);
    this.callbackChangeLine.emit(line);
  }

  protected changeDirection(): void {
    this.indexDirection.update((index) => 1 - index);
  }

  protected readonly isHere = ({ stopPoint }: StopSchedule): boolean => stopPoint.stopArea.name === this.stop().name;

  /** Returns the line's colours. `rail` is dark for a white line, which couldn't be seen. */
  protected colorsOf(line: LineColors) {
    const { background, text, hasRing } = getBadgeColors(line);
    return { background, text, rail: hasRing ? 'var(--ink)' : background };
  }

  private toAddress(line: RunningLine): AddressMap {
    return this.addresses.convertAddressForMap<AddressMapType.Line>(line, AddressMapType.Line, AddressMapSource.Map);
  }
}
