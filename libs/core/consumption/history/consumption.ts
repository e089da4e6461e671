import type { GetConsumptionsQuery, GetTotalConsumptionsQuery } from '@core/api/consumptions/consumptions.generated';
import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import { groupByYearMonth, type YearGroup } from '@core/foundation/lists/group-by-year-month';
import { isWithin, type Period } from './period';

type OwnConsumption = NonNullable<GetConsumptionsQuery['me']>['consumptions']['consumptions'][number];
type OwnOrder = NonNullable<OwnConsumption['order']>;

/** One use of a service. For a community's member, the gateway returns only the currency of the order, and no invoice. */
export type Consumption = Omit<OwnConsumption, 'invoice' | 'order'> & {
  invoice?: OwnConsumption['invoice'];
  order: (Pick<OwnOrder, 'currencyCode'> & Partial<OwnOrder>) | null;
};

/** Returns the title. If the title consists of parts (`vars`), returns the first part. */
export const titleOf = ({ title }: Consumption): string | null => (title.vars.length ? title.vars[0].value : title.text);

type MonthAnswer = Omit<NonNullable<GetTotalConsumptionsQuery['me']>, '__typename'>;
type Uses = MonthAnswer['consumptions'];

/** One month's uses of a service to which somebody has subscribed. */
export type ServiceTotals = MonthAnswer['serviceSubscriptions'][number] & { totalPrice: number };

/** Totals of one month. Prices are in major units, such as euros; the counts include uses without a price yet. */
export interface ConsumptionTotals {
  totalConsumption: { totalCount: number; totalPrice: number };
  services: ServiceTotals[];
}

/** Adds up prices as whole cents and divides once, which avoids rounding errors. */
const sumUp = ({ consumptions }: Uses): number => consumptions.reduce((cents, { price }) => cents + (price ?? 0), 0) / 100;

export const toTotals = ({ consumptions, serviceSubscriptions }: MonthAnswer): ConsumptionTotals => ({
  totalConsumption: { totalCount: consumptions.pagination.totalCount, totalPrice: sumUp(consumptions) },
  services: serviceSubscriptions.map((one) => ({ ...one, totalPrice: sumUp(one.service.consumptions) })),
});

export const countOf = ({ service }: Pick<ServiceTotals, 'service'>): number => service.consumptions.pagination.totalCount;

/** Returns each service's share of the month's uses, in percent. */
export const percentServiceConsumption = (services: ServiceTotals[], totalCount: number) =>
  services.map((one) => ({ number: (countOf(one) * 100) / totalCount, serviceId: one.service.id }));

/** Returns the current month by the phone's clock, without a time zone, as the gateway's searches require. */
export function thisMonth() {
  const [first, last] = [localNow().startOf('month'), localNow().endOf('month')];
  return { between: { start: first.toFormat("yyyy-MM-dd'T'00:00:00"), end: last.toFormat("yyyy-MM-dd'T'23:59:59") } };
}

export interface ConsumptionFilter extends Period {
  /** Id of the service; without one, uses of all services are shown. */
  service?: string;
}

export const isChosen = ({ from, service }: Consumption, filter: ConsumptionFilter): boolean =>
  isWithin(from.date, filter) && (!filter.service || filter.service === service.id);

const startOf = ({ from }: Consumption) => toLocalTime(from.date).toMillis();
const sortConsumptionByDate = (a: Consumption, b: Consumption) => startOf(b) - startOf(a);

/**
 * Groups uses by the month in which they began, the latest first. The gateway sorts them by when they were recorded, which may be
 * much later.
 */
export const manageConsumptionByDate = (consumptions: Consumption[], language: string): YearGroup<Consumption>[] =>
  groupByYearMonth(consumptions.toSorted(sortConsumptionByDate), ({ from }) => from.date, language);
