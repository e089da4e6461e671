import type { Community } from './community.service';

/** Who invites, and where to. */
export interface InvitationInformations {
  firstName: string;
  lastName: string;
  communityId: string;
}

export interface CommunityInvitationQr {
  /** The link that lets its reader in. */
  value: string;
  invitationInformations: InvitationInformations;
}

const IS_INVITING = /^(?=.*\bjoin\b)(?=.*\bcommunityId\b)(?=.*\bcode\b).*$/m;

/** The text of the code that somebody shows to whom they invite. */
export const writeInvitation = (
  value: string,
  { firstName, lastName }: Pick<InvitationInformations, 'firstName' | 'lastName'>,
  { id: communityId }: Pick<Community, 'id'>,
): string =>
  JSON.stringify({ value, invitationInformations: { firstName, lastName, communityId } } satisfies CommunityInvitationQr);

/** Null for any other code, and for one that leads elsewhere: its reader's token goes there. */
export function readInvitation(text: string, base: string): CommunityInvitationQr | null {
  try {
    const { value, invitationInformations } = JSON.parse(text) as CommunityInvitationQr;
    const { firstName, lastName, communityId } = invitationInformations;
    const isWhole = [value, firstName, lastName, communityId].every((part) => part && typeof part === 'string');
    const isOurs = isWhole && IS_INVITING.test(value) && new URL(value).href.startsWith(new URL(base).href);
    return isOurs ? { value, invitationInformations } : null;
  } catch {
    return null; // no JSON, or no link
  }
}
