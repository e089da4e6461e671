/*
 * Chooses the translation keys for the title and subtitle shown with a picture, from the type of
 * capture. Both lookups use a partial table and fall back to a generic key, but the subtitle table
 * can also state that there is none. A new capture type therefore works without an entry here,
 * only with the general wording.
 */
import { DocumentCaptureType, type CaptureType } from './document-capture-type';

const KIND = 'quenvo.core.account.mobilityData.services.typeDocuments.';

/**
 * BANK_ACCOUNT_STATEMENT, for example, has no entry, so `captureTitle` returns
 * 'account.document.default' for it.
 */
const TITLES: Partial<Record<CaptureType, string>> = {
  [DocumentCaptureType.CNI_RECTO]: 'account.document.cniRecto',
  [DocumentCaptureType.CNI_VERSO]: 'account.document.cniVerso',
  [DocumentCaptureType.ID_CARD_SINGLE_FILE]: 'account.document.cniOneFile',
  [DocumentCaptureType.LICENCE_RECTO]: 'account.document.licenceRecto',
  [DocumentCaptureType.LICENCE_VERSO]: 'account.document.licenceVerso',
  [DocumentCaptureType.PASSPORT]: 'account.document.passport',
  [DocumentCaptureType.PROOF_OF_ADDRESS]: 'account.document.proofOfAddress.title',
  [DocumentCaptureType.FAMILY_RECORD_BOOK_FIRST]: 'account.document.familybookParent',
  [DocumentCaptureType.FAMILY_RECORD_BOOK_SECOND]: 'account.document.familybookChild',
  [DocumentCaptureType.VEHICLE]: 'account.document.vehicle',
  [DocumentCaptureType.SELFIE_ID_CARD]: `${KIND}SELFIE_ID_CARD`,
  [DocumentCaptureType.INCLUSION_MOBILITY_CARD]: `${KIND}INCLUSION_MOBILITY_CARD`,
  [DocumentCaptureType.PROFILE_PICTURE]: 'account.myPicture.title',
};

/**
 * A null entry differs from a missing one: null means no subtitle, missing means the generic
 * subtitle.
 */
const SUBTITLES: Partial<Record<CaptureType, string | null>> = {
  [DocumentCaptureType.PROFILE_PICTURE]: 'account.myPicture.subtitle',
  [DocumentCaptureType.FAMILY_RECORD_BOOK_FIRST]: 'account.document.familybookSubtitle',
  [DocumentCaptureType.FAMILY_RECORD_BOOK_SECOND]: 'account.document.familybookSubtitle',
  [DocumentCaptureType.SELFIE_ID_CARD]: null,
};

/** Translation keys above the picture that is being cropped. */
export const captureTitle = (type: CaptureType): string => TITLES[type] ?? 'account.document.default';
/**
 * The `in` test keeps the two cases apart. SELFIE_ID_CARD is in the table and gives null, while
 * PASSPORT is not and gives 'account.document.subtitle'. With `??` alone, both would get the
 * generic text.
 */
export const captureSubtitle = (type: CaptureType): string | null =>
  type in SUBTITLES ? (SUBTITLES[type] ?? null) : 'account.document.subtitle';
