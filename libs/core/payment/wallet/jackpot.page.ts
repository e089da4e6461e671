/*
 * Shows the wallet's balance and operations, and opens the sheets that activate it, fill it or
 * send money from it. `loadData` fetches a page of operations together with the activation state,
 * and `paged` collects these pages for the list. The balance is read from the page loaded last, so
 * the actions that may change it end with a refresh, and an effect does the same when a kept
 * payment changes. A top-up still waiting for the bank can be continued or given up here, without
 * a sheet.
 */
import { Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { OperationTypeEnum } from '@core/api/schema.generated';
import { DsAccountEmptyComponent } from '@core/design/account/account-empty.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { ActionBarComponent } from '@core/design/frames/action-bar.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { busy } from '@core/foundation/loading/busy.base';
import { paged, type Page } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { LeftPaymentComponent } from '@core/payment/checkout/left-payment.component';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { KeptPaymentsService, type KeptPayment } from '@core/shop/order/kept-payments.service';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { firstValueFrom, Subject } from 'rxjs';
import { JACKPOT_CREDIT } from './jackpot-credit.sheet';
import { JackpotPaymentService } from './jackpot-payment.service';
import { JackpotStep } from './jackpot-step';
import { JACKPOT_TRANSFER } from './jackpot-transfer.sheet';

/**
 * Taken from the service's return type, so that the page follows the query's fields without a
 * second declaration.
 */
type Wallet = Awaited<ReturnType<JackpotPaymentService['getJackpot']>>;
type Operation = Wallet['walletOperations']['operations'][number];

interface WalletPart extends Page<Operation> {
  balance: Wallet['walletBalanceWithCurrency'];
  /** Whether the wallet is activated. Otherwise it can't be filled. */
  isActivated: boolean;
}

const { CREDIT, DEBIT, TRANSFER_CREDIT, TRANSFER_DEBIT } = OperationTypeEnum;
const ORDERS = [CREDIT, DEBIT];
const TRANSFERS = [TRANSFER_CREDIT, TRANSFER_DEBIT];

/** The passenger's wallet: its balance, and the money that came in and went out. */
@Component({
  selector: 'app-jackpot',
  imports: [
    ActionBarComponent,
    DsAccountEmptyComponent,
    DsButtonComponent,
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
    LeftPaymentComponent,
    LoadedComponent,
    PricePipe,
    TranslatePipe,
    WrittenDatePipe,
  ],
  templateUrl: './jackpot.page.html',
  styleUrl: './jackpot.page.scss',
})
export class JackpotPage {
  private readonly payment = inject(JackpotPaymentService);
  private readonly modals = inject(ModalService);

  protected readonly iconEnum = IconEnum;
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_INTERROGATION;
  /**
   * Empty means that all operations are shown.
   */
  protected readonly filter = signal<OperationTypeEnum[]>([]);
  protected readonly filters = [
    { types: ORDERS, icon: IconEnum.FAR.faShoppingBag, text: 'jackpot.allOrders' },
    { types: TRANSFERS, icon: IconEnum.FAR.faExchange, text: 'jackpot.allTransfers' },
  ];
  private readonly elementPerPage = 25;
  /**
   * The filter works on rows that are already loaded. It has no part in the request, so `hasMore`
   * and the offsets count operations of all types.
   */
  protected readonly walletOperations = paged<unknown, Operation, WalletPart>(
    thisPassenger(),
    (page) => this.loadData(page),
    (operations) => operations.filter(({ type }) => !this.filter().length || this.filter().includes(type)),
  );
  /** The page of operations that was loaded last, which has the latest balance. */
  protected readonly wallet = computed(() => this.walletOperations.value()?.at(-1));

  private readonly isInView = signal(false);
  private readonly leaving = new Subject<void>();
  /**
   * Holds the top-up while `goOn` runs. `leftCredit` finds only waiting ones, so without this the
   * top-up would vanish from the page as soon as its state changed.
   */
  private readonly resumed = signal<KeptPayment | undefined>(undefined);
  /** The top-up that waits for the passenger, also while they go on with it. */
  protected readonly left = computed(() => this.resumed() ?? this.payment.leftCredit());

  constructor() {
    whenSeenAgain(this.walletOperations.catchUp);
    // Offers to activate the wallet, once for each visit.
    const isMissing = computed(() => this.isInView() && this.wallet()?.isActivated === false);
    effect(() => {
      if (isMissing()) void untracked(() => this.activate());
    });
    // Loads the wallet again whenever a payment's state changes, also long after its sheet was closed: the balance may be another
    // one.
    const payments = inject(KeptPaymentsService).current;
    // One string for all kept payments, such as 'a waiting' for a single one with the id a.
    // Strings compare by content, so a new list with the same ids and states doesn't cause a
    // refresh.
    const standing = computed(() =>
      payments()
        .map(({ id, state }) => `${id} ${state}`)
        .join(),
    );
    // Read before the effect first runs, so that payments already kept when the page opens don't
    // trigger a second load.
    let former = untracked(standing);
    effect(() => {
      if (former !== standing()) untracked(() => this.walletOperations.refresh());
      former = standing();
    });
  }

  /**
   * Ionic can keep a page alive behind others, so the constructor may run once for several visits.
   * These two hooks mark each of them.
   */
  ionViewWillEnter(): void {
    this.isInView.set(true);
  }

  ionViewWillLeave(): void {
    this.isInView.set(false);
    this.leaving.next();
  }

  protected isTransfer({ type }: Operation): boolean {
    return TRANSFERS.includes(type);
  }

  /** Shows only these operations. A second tap on the same tile shows all again. */
  protected showFilterOperation(types: OperationTypeEnum[]): void {
    // The first type is enough to recognise a group, as the two groups share none. With the orders
    // shown, tapping orders gives an empty filter, and tapping transfers replaces it.
    this.filter.update((former) => (former.includes(types[0]) ? [] : types));
  }

  protected async activate(): Promise<void> {
    await this.payment.presentModalActivation();
    // Runs whatever the passenger did in the sheet, since its answer isn't looked at. The reload
    // shows whether there is a wallet now.
    this.walletOperations.refresh();
  }

  protected async creditJackpot(): Promise<void> {
    await this.modals.ask(JACKPOT_CREDIT, { step: JackpotStep.CREDIT_CARD_CHOICE_STEP });
    this.walletOperations.refresh();
  }

  protected readonly goOn = busy(async () => {
    const left = this.left();
    this.resumed.set(left);
    // The payment is usually followed in a sheet. Here the page takes that place, and leaving it is like closing the sheet.
    const page = { hold: () => undefined, isOpen: () => this.isInView(), closed: firstValueFrom(this.leaving) };
    // Cleared after a failure too; otherwise the page would keep showing this top-up instead of
    // what `leftCredit` finds.
    if (left) await this.payment.finishCredit(left, page).finally(() => this.resumed.set(undefined));
  });

  protected readonly giveUp = busy(async () => {
    const left = this.left();
    if (left) await this.payment.leaveCredit(left);
  });

  protected async transferJackpot(): Promise<void> {
    // The balance comes in cents and the sheet expects major units: 1250 becomes 12.5. Before the
    // wallet is loaded the limit is 0.
    const amountJackpotBallance = (this.wallet()?.balance.amount ?? 0) / 100;
    await this.modals.ask(JACKPOT_TRANSFER, { step: JackpotStep.CHOOSE_USER, amountJackpotBallance });
    this.walletOperations.refresh();
  }

  private async loadData(page: number): Promise<WalletPart> {
    // Both requests run at once, and the page fails if either does: a balance without the
    // activation state could wrongly offer to activate the wallet. The offset counts operations,
    // so page 2 starts after the first 50.
    const [wallet, cards] = await Promise.all([
      this.payment.getJackpot(this.elementPerPage, page * this.elementPerPage),
      this.payment.isJackpotActivated(),
    ]);
    const { operations, pagination } = wallet.walletOperations;
    const balance = wallet.walletBalanceWithCurrency;
    return { rows: operations, hasMore: pagination.hasNextPage, balance, isActivated: cards.length > 0 };
  }
}
