import { DocumentType } from '@core/api/schema.generated';
import { documentName } from './document-sides';

it('calls a kind of document that is newer than the app "another document"', () =>
  expect(documentName('VOLUNTEER_CARD')).toBe(documentName(DocumentType.CUSTOM_DOCUMENT)));
