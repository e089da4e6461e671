import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import type { ActionItem } from '@core/design/cards/action-item';
import { ActionsComponent } from '@core/design/cards/actions.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { SwiperHomeComponent } from './swiper-home.component';

/** Page to report a disruption or a fault of the app. */
const REPORTS = '/help';

/** Sheet with the departures around the passenger and buttons to report a problem. Can be opened over any page. */
@Component({
  selector: 'app-shake',
  imports: [ActionsComponent, ModalComponent, SwiperHomeComponent, TranslatePipe],
  template: `
    <app-modal>
      <h1>{{ 'shake.nextPassage' | translate }}</h1>
      <app-swiper-home [allowTTS]="true" [inScreen]="true" />
      <app-actions [listItems]="actions" [isFontAwesome]="true" />
    </app-modal>
  `,
  styles: `
    h1 {
      padding: var(--s24) var(--page-side) var(--s12);
    }
    app-swiper-home {
      padding: 0 var(--page-side);
    }
    app-actions {
      margin: var(--s12) var(--page-side) var(--s24);
    }
  `,
})
export class ShakeComponent {
  private readonly sheet = thisSheet();
  private readonly router = inject(Router);

  protected readonly actions: ActionItem[] = [
    { icon: IconEnum.FAC.DETAIL, title: 'shake.evnetSignal', callback: () => this.openSignalement() },
    { icon: IconEnum.FAL.faBug, title: 'shake.reportBug', callback: () => this.openReportBug() },
  ];

  constructor() {
    // Closes the sheet when a card opens a page, which would otherwise stay hidden behind it.
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationStart),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.sheet.close());
  }

  readonly openSignalement = () => this.leave();
  readonly openReportBug = () => this.leave();

  private async leave(): Promise<void> {
    await this.sheet.close();
    await this.router.navigateByUrl(REPORTS);
  }
}
