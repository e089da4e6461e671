import type { DocumentType } from '@core/api/schema.generated';

/** What is being photographed: the profile picture, or a side of a document. */
export enum DocumentCaptureType {
  CNI_RECTO = 'CNI_RECTO',
  CNI_VERSO = 'CNI_VERSO',
  ID_CARD_SINGLE_FILE = 'ID_CARD_SINGLE_FILE',
  LICENCE_RECTO = 'LICENCE_RECTO',
  LICENCE_VERSO = 'LICENCE_VERSO',
  PASSPORT = 'PASSPORT',
  PROOF_OF_ADDRESS = 'PROOF_OF_ADDRESS',
  FAMILY_RECORD_BOOK_FIRST = 'FAMILY_RECORD_BOOK_FIRST',
  FAMILY_RECORD_BOOK_SECOND = 'FAMILY_RECORD_BOOK_SECOND',
  VEHICLE = 'VEHICLE',
  SELFIE_ID_CARD = 'SELFIE_ID_CARD',
  INCLUSION_MOBILITY_CARD = 'INCLUSION_MOBILITY_CARD',
  PROFILE_PICTURE = 'PROFILE_PICTURE',
  BANK_ACCOUNT_STATEMENT = 'BANK_ACCOUNT_STATEMENT',
  SELFIE = 'SELFIE',
  ID_PHOTO = 'ID_PHOTO',
}

/** A document with a single page is captured under its own type. */
export type CaptureType = `${DocumentCaptureType | DocumentType}`;
