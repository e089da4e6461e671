import { inject, Service } from '@angular/core';
import { fateOf, isAnswer } from '@core/api/is-answer';
import { CHANGE_MS } from '@core/foundation/connectivity/in-time';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { HoldingsService } from '@core/payment/outcome/holdings.service';
import { PaymentNewsService } from '@core/payment/outcome/payment-news.service';
import { find, IS_PAID, isLeft, soughtIn, type Found, type Holding, type Outcome } from '@core/payment/outcome/payment-outcome';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { isComing, KeptPaymentsService, type KeptPayment, type PaymentWish } from '@core/shop/order/kept-payments.service';
import { firstValueFrom, Subject } from 'rxjs';

export interface Attempt {
  wish: PaymentWish;
  /** What the shop holds, if the caller has just asked: else it is asked here. */
  holding?: Holding;
  /** The sheet in which the passenger pays. Whoever closes it ends the attempt: the payment is then followed like any other. */
  sheet: { hold(isHeld: boolean): void; isOpen(): boolean; closed: Promise<void> };
  /** Whether the payment's own answer says yes or no; nothing, or a rejection, when only the shop can tell. */
  send: () => Promise<boolean | undefined>;
  /** Goes on with a payment that waits in the shop, as when its answer got lost; given the id of what waits. */
  confirm?: (id: string) => Promise<boolean | undefined>;
  /**
   * Hears whether it is paid, or nothing when that isn't known, and the id of what was found. Nobody does once the sheet has
   * gone: then a message tells.
   */
  end: (isPaid: boolean | undefined, id?: string) => Promise<unknown>;
}

interface Begun {
  payment: KeptPayment;
  /** `absent`: it is still to be sent. */
  found: Found;
}

/** One that was sent, or goes on. */
interface Sent extends Attempt {
  payment: KeptPayment;
  /** What the shop tells of it. */
  news: Subject<Found>;
  /** The passenger is still here, with the sheet open. */
  isHere: () => boolean;
}

interface Result {
  outcome: Outcome;
  id?: string;
}

/** After these the passenger can try again. */
const LEFT_UNPAID: Outcome[] = ['absent', 'unsent', 'underWay', 'formerPaid'];

/**
 * Whether the passenger may try again as soon as the shop shows nothing of the payment. Errors may also come from a gateway that has
 * given up on a slow shop: what has no order yet could then be paid twice, and waits until nothing can arrive any more.
 */
const isRefusal = (error: unknown, { amount }: KeptPayment): boolean =>
  fateOf(error) === 'refused' && (!isAnswer(error) || !amount);

/**
 * Nobody closes the sheet while a request is under way. A bank may need longer than any request, and its provider may have fallen
 * silent: then the passenger decides.
 */
async function hold<T>(sheet: Attempt['sheet'], request: () => Promise<T>): Promise<T> {
  sheet.hold(true);
  const letGo = setTimeout(() => sheet.hold(false), CHANGE_MS);
  try {
    return await request();
  } finally {
    clearTimeout(letGo);
    sheet.hold(false);
  }
}

/** Sends payments of whatever kind. Each is kept before it leaves; what its own answer doesn't tell, the shop does. */
@Service()
export class PaymentSendingService {
  private readonly kept = inject(KeptPaymentsService);
  private readonly holdings = inject(HoldingsService);
  private readonly outcomes = inject(PaymentOutcomeService);
  private readonly news = inject(PaymentNewsService);
  private readonly toaster = inject(ToasterService);

  /** False when it can be tried again: nothing was sent, or nothing of it has arrived. The passenger knows why. */
  async pay(attempt: Attempt): Promise<boolean> {
    const { wish, sheet, end } = attempt;
    this.toaster.disable(); // the last attempt's failure must not outlive it
    const isSamePayer = this.kept.followPayer();
    const { outcome, id } = await this.carryOut(attempt).catch((error: unknown): Result => {
      console.error(error);
      return { outcome: 'unsent' };
    });
    if (!isSamePayer() || !sheet.isOpen()) return false;
    const isPaid = IS_PAID[outcome];
    if (isPaid === undefined) this.news.tell(wish, outcome);
    if (LEFT_UNPAID.includes(outcome)) return false;
    await end(isPaid, id);
    return true;
  }

  private async carryOut(attempt: Attempt): Promise<Result> {
    const begun = await this.begin(attempt);
    if (typeof begun === 'string') return { outcome: begun };
    const { payment, found } = begun;
    const isSamePayer = this.kept.followPayer();
    const isHere = () => isSamePayer() && attempt.sheet.isOpen();
    const sent: Sent = { ...attempt, payment, news: new Subject(), isHere };
    const stop = this.outcomes.hear(payment.id, (news) => sent.news.next(news));
    const takeBack = await this.kept.keep(payment);
    const answer = found.outcome === 'absent' ? this.send(sent) : this.goOn(sent, found);
    const result = await Promise.race([answer, attempt.sheet.closed.then(() => 'closed' as const)]).finally(stop);
    if (result === 'closed') {
      if (payment.state === 'sending' && isSamePayer()) await this.kept.lose(payment);
      return { outcome: 'unknown' };
    }
    if (!result) await takeBack();
    else await this.outcomes.enter(payment, result.outcome);
    return result ?? { outcome: 'unsent' };
  }

  /** Looks at what the shop holds before anything is sent: afterwards, two payments that are alike couldn't be told apart. */
  private async begin({ wish, holding, sheet }: Attempt): Promise<Begun | Outcome> {
    const isSamePayer = this.kept.followPayer();
    const ofKind = (await this.kept.read()).filter(({ kind }) => kind === wish.kind);
    if (ofKind.some((payment) => payment.state !== 'absent' && isComing(payment))) return 'underWay';
    const held = holding ?? (await this.holdings.find(wish));
    if (!isSamePayer() || !sheet.isOpen()) throw new Error('Whoever wanted to pay has gone');
    const payment = this.kept.create(wish, soughtIn(held));
    const earlier = await this.findEarlier(
      ofKind.filter(({ id, amount }) => amount || id === payment.id),
      held,
    );
    return earlier ? this.compare(earlier, payment) : { payment, found: find(held, payment) };
  }

  /** The first of which the shop knows by now that it is paid, or waits. */
  private async findEarlier(payments: KeptPayment[], held: Holding): Promise<Begun | undefined> {
    for (const payment of payments) {
      const found = find(held, payment);
      await this.outcomes.enter(payment, found.outcome);
      if (['paid', 'waiting'].includes(found.outcome)) return { payment, found };
    }
    return undefined;
  }

  /** When the passenger wants what an earlier payment has paid, or is about to, that one counts, and none is sent. */
  private compare({ payment, found }: Begun, { amount, subject, state, sentAt, until }: KeptPayment): Begun | Outcome {
    if (payment.amount === amount && payment.subject === subject) return { payment: { ...payment, state, sentAt, until }, found };
    return found.outcome === 'paid' ? 'formerPaid' : 'waiting';
  }

  /** Nothing when it never left the phone. */
  private async send(sent: Sent): Promise<Found | undefined> {
    try {
      const isPaid = await hold(sent.sheet, sent.send);
      // The passenger has been asked whatever there was to ask.
      if (isPaid === undefined) return await this.findOut(sent, { wasBeingPaid: true });
      return { outcome: isPaid ? 'paid' : 'refused' };
    } catch (error) {
      console.error(error);
      if (fateOf(error) === 'unsent') return undefined;
      return this.goOn(sent, await this.findOut(sent, { isRefused: isRefusal(error, sent.payment) }));
    }
  }

  /** Where a bank or a provider waits, the passenger is asked at once. */
  private async goOn(sent: Sent, found: Found): Promise<Found> {
    const { sheet, confirm, payment, isHere } = sent;
    if (!confirm || !isLeft(payment.kind, found.outcome) || !isHere()) return found;
    const isPaid = await hold(sheet, () => confirm(found.id ?? '')).catch((error: unknown) => console.error(error));
    return isPaid ? { ...found, outcome: 'paid' } : this.findOut(sent, { wasBeingPaid: true });
  }

  /** Waits until the shop tells how it ended. Meanwhile the passenger may close the sheet. */
  private async findOut({ payment, news, isHere }: Sent, known: Partial<KeptPayment>): Promise<Found> {
    const found = firstValueFrom(news);
    if (isHere()) await this.kept.lose({ ...payment, ...known });
    return found;
  }
}
