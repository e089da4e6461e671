import { TestBed } from '@angular/core/testing';
import { DocumentsFetchService } from '@core/api/documents/documents-fetch.service';
import { DocumentType } from '@core/api/schema.generated';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { SupportingDocumentsService } from './supporting-documents.service';
import { UploadsService } from './uploads.service';

it('sends a side that was photographed twice once, as it was the second time', async () => {
  const addDocument = vi.fn(async (_: { input: { files: string[] } }) => ({ data: {} }));
  const isSameUser = () => true;
  TestBed.configureTestingModule({
    providers: [
      { provide: DocumentsFetchService, useValue: { addDocument } },
      { provide: UploadsService, useValue: { upload: async (picture: string) => picture } },
      { provide: UserRecordService, useValue: { followSession: () => isSameUser, getId: () => 'me' } },
      { provide: NetworkService, useValue: { current: () => null } },
    ],
  });
  const documents = TestBed.inject(SupportingDocumentsService);
  const { ID_CARD, PASSPORT } = DocumentType;
  await documents.addDocument('blurred front', ID_CARD, '', false, 'front');
  await documents.addDocument('passport', PASSPORT, '', false, 'front');
  await documents.addDocument('front', ID_CARD, '', false, 'front');
  await documents.addDocument('back', ID_CARD, '', false, 'back');
  await documents.sendDocuments(ID_CARD);
  expect(addDocument.mock.calls[0][0].input.files).toEqual(['front', 'back']);
});
