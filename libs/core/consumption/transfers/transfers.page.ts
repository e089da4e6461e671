/*
 * Lists the passenger's transfers under month headings and opens one of them in a sheet. `paged`
 * asks `load` for one page at a time and collects the rows, which `listTransfers` then groups.
 * When the app is seen again, the list catches up with what has happened meanwhile.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { DsTransferCardComponent } from '@core/consumption/cards/transfer-card.component';
import { DsAccountEmptyComponent } from '@core/design/account/account-empty.component';
import { DsYearMonthHeaderComponent } from '@core/design/account/year-month-header.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { groupByYearMonth } from '@core/foundation/lists/group-by-year-month';
import { paged, type Page } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserService } from '@core/identity/user/user.service';
import { HeaderHelpButtonComponent } from '@core/shell/headers/header-help-button.component';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { register } from 'swiper/element';
import type { Transfer } from './transfer';
import { TRANSFER_DETAIL } from './transfer-detail.sheet';

// Defines Swiper's custom elements in the browser. Angular doesn't know such tags, which is why
// the component's schema admits custom elements.
register();

/**
 * Serves both as the limit of a request and as the step between offsets. If the two differed,
 * pages would overlap or leave gaps.
 */
const PAGE_SIZE = 25;

/** The tickets that the passenger has given and received on this network. */
@Component({
  selector: 'app-transfers',
  imports: [
    DsAccountEmptyComponent,
    DsTransferCardComponent,
    DsYearMonthHeaderComponent,
    HeaderHelpButtonComponent,
    HeaderPageClassicComponent,
    IonContent,
    LoadedComponent,
    TranslatePipe,
  ],
  templateUrl: './transfers.page.html',
  styleUrl: './transfers.page.scss',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
})
export class TransfersPage {
  private readonly users = inject(UserService);
  private readonly modals = inject(ModalService);
  private readonly i18n = inject(I18nService);
  private readonly config = inject(ConfigService);
  protected readonly passenger = thisPassenger();

  protected readonly hasContactForm = this.config.getConfig('contact-one-form');
  protected readonly picture = this.config.getConfig('global.image.zibo').ZIBO_INTERROGATION;

  /**
   * Turns a page number into an offset: page 2 starts at 2 * 25 = 50.
   */
  protected readonly transfers = paged(this.passenger, (page) => this.load(page * PAGE_SIZE));
  /**
   * Groups all rows loaded so far, not page by page, so a month that spans two pages isn't cut by
   * the page boundary.
   */
  protected readonly listTransfers = computed(() =>
    groupByYearMonth(this.transfers.items(), ({ createdAt }) => createdAt, this.i18n.returnKnownLanguage()),
  );

  constructor() {
    // Handed over as a bare function, so `catchUp` must work without `transfers` as its `this`.
    whenSeenAgain(this.transfers.catchUp);
  }

  protected async openDetail(transfer: Transfer): Promise<void> {
    await this.modals.open(TRANSFER_DETAIL, { transfer });
  }

  /** Returns one page of transfers, the newest first. */
  private async load(offset: number): Promise<Page<Transfer> | null> {
    const transfers = (await this.users.getTransfers({ limit: PAGE_SIZE, offset })).data?.me?.transfers;
    // Null means that the answer held no transfers object, unlike a page with no rows.
    return transfers ? { rows: transfers.transfers, hasMore: transfers.pagination.hasNextPage } : null;
  }
}
