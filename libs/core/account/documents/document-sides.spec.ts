/*
 * Checks the fallback in `documentName`: an unknown type gets the key of
 * `DocumentType.CUSTOM_DOCUMENT`.
 */
import { DocumentType } from '@core/api/schema.generated';
import { documentName } from './document-sides';

it('names a type of document that the app doesn’t know "another document"', () =>
  expect(documentName('VOLUNTEER_CARD')).toBe(documentName(DocumentType.CUSTOM_DOCUMENT)));
