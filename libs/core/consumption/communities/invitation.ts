import type { Community } from './community.service';

/** Who sends an invitation, and to which community. */
export interface InvitationInformations {
  firstName: string;
  lastName: string;
  communityId: string;
}

export interface CommunityInvitationQr {
  /** The link that adds the passenger who requests it to the community. */
  value: string;
  invitationInformations: InvitationInformations;
}

const IS_INVITING = /^(?=.*\bjoin\b)(?=.*\bcommunityId\b)(?=.*\bcode\b).*$/m;

/** Returns the text of the QR code by which a passenger invites another. */
export const writeInvitation = (
  value: string,
  { firstName, lastName }: Pick<InvitationInformations, 'firstName' | 'lastName'>,
  { id: communityId }: Pick<Community, 'id'>,
): string =>
  JSON.stringify({ value, invitationInformations: { firstName, lastName, communityId } } satisfies CommunityInvitationQr);

/** Returns null for any other code, and for a link to another server: the reader's token is sent to that link. */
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
