/*
 * Turns a type of document into the pages to photograph and into the translation key of its name.
 * `sidesOf` looks the type up in the `SIDES` table and falls back to one generic page, so that a
 * type without an entry can still be sent. The capture service marks pages by their `capture`
 * value and takes a document as complete once the captures of its pages are marked.
 */
import { DocumentType } from '@core/api/schema.generated';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DocumentCaptureType, type CaptureType } from '@core/account/pictures/document-capture-type';

/** One page of a document to photograph. */
export interface DocumentSide {
  /**
   * Identifies the page in the sets of captured and sending pages. A document with one page uses
   * its own type here; two pages need two different values, or the first one sent would complete
   * the document.
   */
  capture: CaptureType;
  icon: Icon;
  /** Translation key. */
  text: string;
  illustration?: string;
}

const SERVICES = 'quenvo.core.account.mobilityData.services.';
const { FAR, FAS } = IconEnum;

/** Translation key of a kind of document. A kind that is newer than the app is "another document". */
export const documentName = (type: string): string =>
  `${SERVICES}typeDocuments.${type in DocumentType ? type : DocumentType.CUSTOM_DOCUMENT}`;

/**
 * Leaves `illustration` out altogether if there is none, since spreading undefined adds no
 * property.
 */
const side = (capture: CaptureType, icon: Icon, text: string, illustration?: string): DocumentSide => ({
  capture,
  icon,
  text,
  ...(illustration && { illustration }),
});

/**
 * Built while the module loads, so `SERVICES`, `documentName` and `side` must be declared above
 * it. The order of the entries is the order of the pages.
 */
const SIDES: Partial<Record<DocumentType, DocumentSide[]>> = {
  [DocumentType.ID_CARD]: [
    side(DocumentCaptureType.CNI_RECTO, FAR.faIdCard, `${SERVICES}rectoID`),
    side(DocumentCaptureType.CNI_VERSO, FAR.faIdCard, `${SERVICES}versoID`),
  ],
  [DocumentType.PASSPORT]: [side(DocumentType.PASSPORT, FAR.faIdCard, `${SERVICES}photoPassport`)],
  [DocumentType.ID_CARD_SINGLE_FILE]: [side(DocumentType.ID_CARD_SINGLE_FILE, FAR.faIdCard, documentName('ID_CARD_SINGLE_FILE'))],
  [DocumentType.INCLUSION_MOBILITY_CARD]: [
    side(DocumentType.INCLUSION_MOBILITY_CARD, FAR.faIdCard, documentName('INCLUSION_MOBILITY_CARD')),
  ],
  [DocumentType.FAMILY_RECORD_BOOK]: [
    side(DocumentCaptureType.FAMILY_RECORD_BOOK_FIRST, FAR.faIdCard, 'account.document.familybookParent'),
    side(DocumentCaptureType.FAMILY_RECORD_BOOK_SECOND, FAR.faIdCard, 'account.document.familybookChild'),
  ],
  [DocumentType.SELFIE]: [side(DocumentType.SELFIE, FAS.faUser, documentName('SELFIE'))],
  [DocumentType.BANK_ACCOUNT_STATEMENT]: [side(DocumentType.BANK_ACCOUNT_STATEMENT, FAR.faCreditCard, `${SERVICES}rib`)],
  [DocumentType.DRIVER_LICENSE]: [
    side(DocumentCaptureType.LICENCE_RECTO, FAR.faCar, `${SERVICES}rectoDriver`),
    side(DocumentCaptureType.LICENCE_VERSO, FAR.faCar, `${SERVICES}versoDriver`),
  ],
  [DocumentType.PROOF_OF_ADDRESS]: [side(DocumentType.PROOF_OF_ADDRESS, FAR.faFileAlt, `${SERVICES}proof`)],
  [DocumentType.ID_PHOTO]: [side(DocumentType.ID_PHOTO, FAS.faUser, documentName('ID_PHOTO'))],
  [DocumentType.SELFIE_ID_CARD]: [
    side(DocumentType.SELFIE_ID_CARD, FAR.faCameraRetro, `${SERVICES}selfie`, 'assets/images/mobility/selfie.png'),
  ],
};

/** Returns the pages to photograph for a type of document; none without a type. */
export const sidesOf = (type?: DocumentType | null): DocumentSide[] =>
  type ? (SIDES[type] ?? [side(type, FAR.faFileAlt, documentName(type))]) : [];
