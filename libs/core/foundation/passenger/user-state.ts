import type { GetCardsQuery, GetPaymentCardsQuery } from '@core/api/cards/cards.generated';
import type { GetCommunitiesQuery } from '@core/api/communities/communities.generated';
import type { GetDebtQuery } from '@core/api/debts/debts.generated';
import type { GetDocumentsQuery } from '@core/api/documents/documents.generated';
import type { GetTicketsQuery } from '@core/api/tickets/tickets.generated';
import type { GetCertificationAttributesQuery, GetMeQuery, GetUserWalletBalanceQuery } from '@core/api/users/users.generated';
import { CertificationLevelEnum } from '@core/api/schema.generated';

type Of<Query extends { me: unknown }> = Omit<NonNullable<Query['me']>, '__typename'>;
type Me = Of<GetMeQuery>;
export type Ticket = NonNullable<Of<GetTicketsQuery>['tickets']['tickets']>[number];

/** Parts of the passenger's record that are loaded later, each with its own query. Absent until then. */
interface LaterParts
  extends
    Of<GetCardsQuery>,
    Of<GetPaymentCardsQuery>,
    Of<GetDocumentsQuery>,
    Of<GetDebtQuery>,
    Of<GetCommunitiesQuery>,
    Of<GetUserWalletBalanceQuery> {
  /** Whether the backend has certified an attribute. The keys are the names of the attributes in lower case, such as "phone". */
  certificationAttributes: Partial<Record<string, boolean>>;
  tickets: { tickets: Ticket[] };
}

/** The record of the signed-in passenger. It is replaced at each change, never changed in place. */
export type UserState = Me & Partial<LaterParts>;

export type PaymentCard = Of<GetPaymentCardsQuery>['paymentCards'][number];
export type MobilityCard = Of<GetCardsQuery>['cards']['cards'][number];
export type DebtInvoice = Of<GetDebtQuery>['debtInvoices'][number];
export type UserDocument = Of<GetDocumentsQuery>['documents'][number];

/** First and last name, or the one that is known. */
export const fullName = (user?: { firstName?: string | null; lastName?: string | null } | null): string =>
  [user?.firstName, user?.lastName].filter(Boolean).join(' ');

type Certification = Of<GetCertificationAttributesQuery>['certificationAttributes'][number];

export const certificationsOf = (list: Certification[]): LaterParts['certificationAttributes'] =>
  Object.fromEntries(list.map(({ attribute, level }) => [attribute.toLowerCase(), level === CertificationLevelEnum.CERTIFIED]));
