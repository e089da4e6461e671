/*
 * Defines the links to the community pages under one common root; the type arguments state the
 * data that a page is handed and the parameters, such as `idCommunity`, which callers fill in
 * through `withParams`.
 */
import { pageLink } from '@core/foundation/navigation/page-link';
import type { Community } from './community.service';
import type { CommunityRoleLabel } from './community-role-label';

const OWN = '/account/communities';

export const communitiesLink = pageLink(OWN);
export const createCommunityLink = pageLink(`${OWN}/create`);
export const renameCommunityLink = pageLink<object, 'idCommunity'>(`${OWN}/update/:idCommunity`);
export const communityLink = pageLink<object, 'idCommunity'>(`${OWN}/community/:idCommunity`);
/**
 * The path has no parameter for the community, so its id and name must be handed over as data.
 */
export const inviteMemberLink = pageLink<{ community: Pick<Community, 'id' | 'name'> }>(`${OWN}/community/invite`, OWN);
/** `userRole` is the role of the passenger who opens the page. */
export const memberLink = pageLink<{ userRole?: CommunityRoleLabel }, 'idCommunity' | 'idMember'>(
  `${OWN}/community/:idCommunity/member/:idMember`,
);
export const memberConsumptionsLink = pageLink<object, 'idCommunity' | 'idMember'>(
  `${OWN}/community/:idCommunity/member/:idMember/consumptions`,
);
