/*
 * Checks how uploaded pages are collected until their document is registered, with an upload
 * double that returns the content as the file name, so the registered files show which pictures
 * were kept.
 */
import { TestBed } from '@angular/core/testing';
import { DocumentsFetchService } from '@core/api/documents/documents-fetch.service';
import { DocumentType } from '@core/api/schema.generated';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import { SupportingDocumentsService } from './supporting-documents.service';
import { UploadsService } from './uploads.service';

it('sends only the last picture of each side of a document', async () => {
  const addDocument = vi.fn(async (_: { input: { files: string[] } }) => ({ data: {} }));
  TestBed.configureTestingModule({
    providers: [
      { provide: DocumentsFetchService, useValue: { addDocument } },
      { provide: UploadsService, useValue: { upload: async (picture: string) => picture } },
      provideUser(),
      provideNetwork(),
    ],
  });
  const documents = TestBed.inject(SupportingDocumentsService);
  const { ID_CARD, PASSPORT } = DocumentType;
  await documents.addDocument('blurred front', ID_CARD, '', false, 'front');
  await documents.addDocument('passport', PASSPORT, '', false, 'front');
  // Takes the place of the blurred picture at the start of the list instead of being appended, so
  // front still precedes back. The passport has the same side but another type, so it is neither
  // replaced nor sent.
  await documents.addDocument('front', ID_CARD, '', false, 'front');
  await documents.addDocument('back', ID_CARD, '', false, 'back');
  await documents.sendDocuments(ID_CARD);
  expect(addDocument.mock.calls[0][0].input.files).toEqual(['front', 'back']);
});
