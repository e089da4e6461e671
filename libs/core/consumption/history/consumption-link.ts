import type { MemberConsumptions } from '@core/consumption/communities/community.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import type { Consumption } from './consumption';

/** The community's member whose uses are shown, if they aren't the passenger's own. */
export type SpecificUser = Pick<MemberConsumptions, 'userId' | 'id' | 'firstName' | 'lastName'>;

export const consumptionLink = pageLink<{ data: Consumption; specificUser?: SpecificUser }>(
  '/account/consumption-detail',
  '/account/consumption',
);
