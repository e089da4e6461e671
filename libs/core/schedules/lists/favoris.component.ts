/*
 * Puts a header, tabs and the timetable list into a modal, and fills them with the favourites'
 * tabs when it starts. The handling of tabs and list entries is inherited from
 * SchedulesSelectableList. The template hands the component itself to the list, so both work on
 * the same state.
 */
import { Component, input, type OnInit } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { FAVORITE_TABS } from './list-tabs';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { TranslatePipe } from '@ngx-translate/core';
import { SchedulesSelectableList } from './schedules-selectable-list.base';
import { TimetableListComponent } from './timetable-list.component';

/** Sheet to choose favourite stops and lines by their stars. The rows themselves don't open anything. */
@Component({
  selector: 'app-favoris',
  imports: [DsTabsComponent, ModalComponent, TimetableListComponent, TranslatePipe],
  template: `
    <app-modal>
      <header [style.color]="textColor()">
        <h1>{{ 'favourite.myFavourite' | translate }}</h1>
        <p>{{ 'favourite.explicationText' | translate }}</p>
      </header>
      <app-ds-tabs [tabs]="tabs()" [iconSize]="55" [textColor]="textColor()" (clickOnTab)="returnCallBackTabs($event)" />
      <app-timetable-list [list]="this" />
    </app-modal>
  `,
  styles: `
    header {
      padding: 24px 16px 16px;
    }
    p {
      margin: 8px 0 0;
    }
    app-ds-tabs {
      margin: 0 16px;
    }
    app-timetable-list {
      --list-ground: var(--yd-back);
    }
  `,
})
export class FavorisComponent extends SchedulesSelectableList implements OnInit {
  /**
   * Takes any CSS colour, for the header and the tabs alike. The default is a CSS variable, which
   * the browser resolves.
   */
  readonly textColor = input('var(--yd-modal-favoris-text)');

  async ngOnInit(): Promise<void> {
    // Comes before the first await, so the tabs don't wait for the list.
    this.setTabs(FAVORITE_TABS);
    // Angular doesn't wait for this promise, so the sheet can be drawn before the list is
    // filtered.
    await this.filterList([]);
  }
}
