import { inject, Service } from '@angular/core';
import { fateOf, isAnswer, mayBeAtWork } from '@core/api/is-answer';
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
  /** The shop's records, if the caller has just loaded them. Otherwise they are loaded here. */
  holding?: Holding;
  /**
   * The sheet in which the passenger pays. Closing it ends the attempt, but not the payment: `PaymentOutcomeService` then finds
   * out its result.
   */
  sheet: { hold(isHeld: boolean): void; isOpen(): boolean; closed: Promise<void> };
  /** Sends the payment. Resolves to whether it is paid. If only the shop can tell, resolves to undefined or rejects. */
  send: () => Promise<boolean | undefined>;
  /**
   * Continues a payment that waits for the passenger, for example because the answer with the bank's question got lost. `id` is
   * that of the trace in the shop.
   */
  confirm?: (id: string) => Promise<boolean | undefined>;
  /**
   * Called with whether the payment is paid, or with undefined if that isn't known, and with the id of its trace in the shop. Not
   * called once the sheet is closed: a message then tells the passenger.
   */
  end: (isPaid: boolean | undefined, id?: string) => Promise<unknown>;
}

interface Begun {
  payment: KeptPayment;
  /** `absent` if the payment still has to be sent. */
  found: Found;
}

/** An attempt whose payment is being sent or continued. */
interface Sent extends Attempt {
  payment: KeptPayment;
  /** Emits what the shop says of the payment. */
  news: Subject<Found>;
  /** Whether the same passenger still has the sheet open. */
  isHere: () => boolean;
}

interface Result {
  outcome: Outcome;
  id?: string;
}

/** Outcomes after which the passenger can try again. */
const LEFT_UNPAID: Outcome[] = ['absent', 'unsent', 'underWay', 'formerPaid'];

/**
 * Whether the passenger may try again as soon as the shop shows no trace of the payment. An error in the gateway's answer doesn't
 * prove a refusal: the gateway may have given up on a slow shop, as it probably has if the error comes late. Even after an early
 * one, a payment without an order (one with an `amount`) could be made twice, so it counts as absent only when it can't arrive any
 * more.
 */
const isRefusal = (error: unknown, { amount }: KeptPayment): boolean =>
  fateOf(error) === 'refused' && !mayBeAtWork(error) && (!isAnswer(error) || !amount);

/**
 * Runs a request and keeps the sheet open meanwhile, but no longer than `CHANGE_MS`. After that the passenger may close it: a
 * bank may take its time, or never answer.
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

/**
 * Sends payments of every kind, by `pay`. Each is stored before it is sent (`KeptPaymentsService`), so that it survives a restart
 * of the app. If its own answer doesn't tell the result, `PaymentOutcomeService` asks the shop until it knows. The sheet can only
 * be closed between requests, so on a bad connection the passenger's tickets are never out of reach for long.
 */
@Service()
export class PaymentSendingService {
  private readonly kept = inject(KeptPaymentsService);
  private readonly holdings = inject(HoldingsService);
  private readonly outcomes = inject(PaymentOutcomeService);
  private readonly news = inject(PaymentNewsService);
  private readonly toaster = inject(ToasterService);

  /**
   * Resolves to false if the passenger can try again (a message has said why), or has closed the sheet. Otherwise to true, after
   * the call of `end`.
   */
  async pay(attempt: Attempt): Promise<boolean> {
    const { wish, sheet, end } = attempt;
    this.toaster.disable(); // removes the message about an earlier attempt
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
    try {
      const takeBack = await this.kept.keep(payment);
      const answer = found.outcome === 'absent' ? this.send(sent) : this.goOn(sent, found);
      const result = await Promise.race([answer, attempt.sheet.closed.then(() => 'closed' as const)]);
      if (result === 'closed') {
        if (payment.state === 'sending' && isSamePayer()) await this.kept.lose(payment);
        return { outcome: 'unknown' };
      }
      if (!result) await takeBack();
      else await this.outcomes.enter(payment, result.outcome);
      return result ?? { outcome: 'unsent' };
    } finally {
      stop(); // only after `enter`: otherwise a message could tell the same outcome
    }
  }

  /**
   * Loads the shop's records before anything is sent. Afterwards, the new payment couldn't be told from an earlier one of the
   * same amount.
   */
  private async begin({ wish, holding, sheet }: Attempt): Promise<Begun | Outcome> {
    const isSamePayer = this.kept.followPayer();
    const ofKind = (await this.kept.read()).filter(({ kind }) => kind === wish.kind);
    if (ofKind.some((payment) => ['sending', 'lost'].includes(payment.state) && isComing(payment))) return 'underWay';
    const held = holding ?? (await this.holdings.find(wish));
    if (!isSamePayer() || !sheet.isOpen()) throw new Error('Whoever wanted to pay has gone');
    const payment = this.kept.create(wish, soughtIn(held));
    // A payment that waits for its bank doesn't pay a cart that has changed since.
    const isSameCart = ({ id, order }: KeptPayment) => id === payment.id && order?.totalWithTax === wish.order?.totalWithTax;
    const earlier = await this.findEarlier(
      ofKind.filter((one) => one.amount || isSameCart(one)),
      held,
    );
    if (earlier) return this.compare(earlier, payment);
    await this.forgetAlike(ofKind, payment);
    return { payment, found: find(held, payment) };
  }

  /**
   * Forgets payments of the same amount that have never reached the shop. Otherwise the shop's record of the new payment could be
   * taken for that of an earlier one.
   */
  private async forgetAlike(earlier: KeptPayment[], { id: own, amount }: KeptPayment): Promise<void> {
    const alike = amount ? earlier.filter((payment) => payment.id !== own && payment.amount === amount) : [];
    for (const { id } of alike) await this.kept.forget(id);
  }

  /** Returns the first of these payments that the shop shows as paid, or as waiting for the passenger. */
  private async findEarlier(payments: KeptPayment[], held: Holding): Promise<Begun | undefined> {
    for (const payment of payments) {
      const found = find(held, payment);
      await this.outcomes.enter(payment, found.outcome);
      if (['paid', 'waiting'].includes(found.outcome)) return { payment, found };
    }
    return undefined;
  }

  /**
   * An earlier payment that is paid or waits for the passenger keeps the new one from being sent. If both are for the same thing,
   * goes on with the earlier one. If not, returns what the passenger is told.
   */
  private compare({ payment, found }: Begun, { amount, subject, state, sentAt, until }: KeptPayment): Begun | Outcome {
    if (payment.amount === amount && payment.subject === subject) return { payment: { ...payment, state, sentAt, until }, found };
    return found.outcome === 'paid' ? 'formerPaid' : 'waiting';
  }

  /** Resolves to undefined if the payment never left the phone. */
  private async send(sent: Sent): Promise<Found | undefined> {
    try {
      const isPaid = await hold(sent.sheet, sent.send);
      // `wasBeingPaid`: the bank's question, if there was one, has had its answer.
      if (isPaid === undefined) return await this.findOut(sent, { wasBeingPaid: true });
      return { outcome: isPaid ? 'paid' : 'refused' };
    } catch (error) {
      console.error(error);
      if (fateOf(error) === 'unsent') return undefined;
      return this.goOn(sent, await this.findOut(sent, { isRefused: isRefusal(error, sent.payment) }));
    }
  }

  /** Continues the payment at once if the bank or a provider waits for the passenger. */
  private async goOn(sent: Sent, found: Found): Promise<Found> {
    const { sheet, confirm, payment, isHere } = sent;
    if (!confirm || !isLeft(payment.kind, found.outcome) || !isHere()) return found;
    const isPaid = await hold(sheet, () => confirm(found.id ?? '')).catch((error: unknown) => console.error(error));
    if (typeof isPaid === 'boolean') return { ...found, outcome: isPaid ? 'paid' : 'refused' };
    return this.findOut(sent, { wasBeingPaid: true });
  }

  /** Waits until the shop tells the result. The passenger may close the sheet meanwhile. */
  private async findOut({ payment, news, isHere }: Sent, known: Partial<KeptPayment>): Promise<Found> {
    const found = firstValueFrom(news);
    if (isHere()) await this.kept.lose({ ...payment, ...known });
    return found;
  }
}
