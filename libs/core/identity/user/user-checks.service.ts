import { inject, injectAsync, Service } from '@angular/core';
import { AgreementCategory, UserStateEnum } from '@core/api/schema.generated';
import { ModalService } from '@core/foundation/modals/modal.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { Agreement } from '@core/identity/agreements/agreement';
import { NEW_TERMS } from '@core/identity/agreements/agreements-client.sheet';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { UserPartsService } from './user-parts.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { isPaidDebt, KeptPaymentsService } from '@core/shop/order/kept-payments.service';

/** Checks after a sign-in whether there are new terms, then whether there are unpaid journeys. */
@Service()
export class UserChecksService {
  private readonly record = inject(UserRecordService);
  private readonly parts = inject(UserPartsService);
  private readonly agreements = inject(AgreementsService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly payments = inject(KeptPaymentsService);
  private readonly debts = injectAsync(() => import('@core/payment/debts/debt.service').then((m) => m.DebtService));

  readonly checkAgreementsAndDebts = async (): Promise<true> => {
    await this.getAgreementsOfClient();
    await this.manageDebts();
    return true;
  };

  /** Opens the sheet with new terms. Resolves once it is open, without waiting for the passenger's answers. */
  readonly getAgreementsOfClient = async (): Promise<true> => {
    const isSameUser = this.record.followSession();
    const agreements = await this.agreements.getAgreements(this.record.user.value, true);
    if (!isSameUser() || !agreements.newAgreements || !agreements.network.some(({ mandatory }) => mandatory)) return true;
    await this.modals.open(NEW_TERMS, { agreements });
    return true;
  };

  /** Shows the message that is stored for this passenger, or else the list of their unpaid journeys. */
  readonly manageDebts = async (showToast = false): Promise<void> => {
    const user = this.record.user.value;
    const debts = await this.debts();
    await debts.showDebtModal(user?.id, !!user).catch(() => this.showBaseDebtModal(showToast));
  };

  readonly showBaseDebtModal = async (showToast = false): Promise<void> => {
    const user = await this.loadDebts();
    if (user?.debtInvoices?.length) await (await this.debts()).showBaseModalDebt(user);
    else if (user && showToast) this.toaster.enabled({ content: 'payments.debt.debtIsOkBuUserStateNot' });
  };

  /** Called after a payment. Tells the passenger whether there is anything left to pay. */
  readonly getDebtAndCheck = async (): Promise<void> => {
    await this.parts.getStates();
    const user = await this.loadDebts();
    if (!user) return;
    if (user.states.userState === UserStateEnum.HEALTHY) return this.tell('payments.debt.debtIsOk');
    if (!user.debtInvoices?.length) return this.tell('payments.debt.debtIsOkBuUserStateNot');
    this.manageDebts().catch((error: unknown) => console.error(error));
    this.tell('payments.debt.debtIsNotOkButPaymentIsOk');
  };

  readonly getSmsAgreement = async (): Promise<Agreement | undefined> => {
    const { network } = await this.agreements.getAgreements(this.record.user.value);
    return network.find(({ category }) => category === AgreementCategory.RECEIVE_SMS);
  };

  /** Loads what the passenger owes, without debts that were just paid: the shop may still list them. */
  private async loadDebts(): Promise<UserState | null> {
    const user = await this.parts.getDebts();
    const paid = (await this.payments.read()).filter(isPaidDebt).map(({ invoiceId }) => invoiceId);
    return user && { ...user, debtInvoices: user.debtInvoices?.filter(({ id }) => !paid.includes(id)) };
  }

  /**
   * Shows a toast. All have the same priority, so that a newer one replaces the former. After the last debt is paid, the
   * passenger must not read that one is left.
   */
  private tell(content: string): void {
    this.toaster.enabled({ content, priority: 3, time: 5000 });
  }
}
