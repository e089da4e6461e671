import { Component, computed, type ElementRef, input, linkedSignal, output, viewChild } from '@angular/core';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { ListComponent } from '@core/design/lists/list.component';
import { LoadMoreComponent } from '@core/design/lists/load-more.component';
import { SelectedComponent } from '@core/design/lists/selected.component';
import { TranslatePipe } from '@ngx-translate/core';
import { cutIntoParts } from './cut-into-parts';
import { LIST_TEXTS } from './list-texts';
import type { SchedulesSelectableList } from './schedules-selectable-list.base';
import type { SelectableElement } from './selectable-favorites-list.base';

/** Lines or stops to search, with the favourite ones first. What is put inside stands above the whole list. */
@Component({
  selector: 'app-timetable-list',
  imports: [FormInputComponent, ListComponent, LoadMoreComponent, NoDataComponent, SelectedComponent, TranslatePipe],
  templateUrl: './timetable-list.component.html',
  styleUrl: './timetable-list.component.scss',
})
export class TimetableListComponent {
  readonly list = input.required<SchedulesSelectableList>();
  readonly opened = output<SelectableElement>();

  protected readonly iconEnum = IconEnum;
  protected readonly texts = computed(() => LIST_TEXTS[this.list().kind()]);
  protected readonly parts = linkedSignal<SelectableElement[], SelectableElement[][]>({
    source: () => this.list().arElementsFiltered(),
    computation: (elements, shown) => cutIntoParts(elements, shown?.value),
  });
  private readonly all = viewChild.required<ElementRef<HTMLElement>>('all');

  /** The results come up to the search field, which stays at the top. */
  protected focusSearch(): void {
    this.all().nativeElement.scrollIntoView({ block: 'start', behavior: 'smooth' });
  }
}
