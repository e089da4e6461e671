/*
 * Checks which kinds of document `ProofsService` offers for a ticket, and which conditions it
 * finds for it. Network, profiles and order lines are fixed; `picture` is what a test can vary.
 * The expected lists also pin the order: identity documents, then the selfie, then the others.
 */
import { TestBed } from '@angular/core/testing';
import { DocumentType } from '@core/api/schema.generated';
import { DocumentsFetchService } from '@core/api/documents/documents-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { UserService } from '@core/identity/user/user.service';
import { ProofsService } from './proofs.service';
import type { TicketToProve } from './ticket-to-prove';

/**
 * Fills both places that the service reads: `type` for the documents of the network, `config.type`
 * for those a profile requires.
 */
const kinds = (...types: (keyof typeof DocumentType)[]) =>
  types.map((name) => ({ type: DocumentType[name], config: { id: name, type: DocumentType[name] } }));
const network = aNetwork({ documentTypes: kinds('PASSPORT', 'DRIVER_LICENSE') });
/**
 * CSS_CERTIFICATE appears twice, and ID_CARD is an identity document as well. ID_CARD, PASSPORT,
 * CSS_CERTIFICATE, ID_CARD, CSS_CERTIFICATE must therefore shrink to three kinds.
 */
const profiles = [
  { requiredDocumentTypes: kinds('CSS_CERTIFICATE') },
  { requiredDocumentTypes: kinds('ID_CARD', 'CSS_CERTIFICATE') },
];
/**
 * The conditions contain the id of their line, which shows which line was picked.
 */
const lines = ['1', '2'].map((id) => ({ id, productVariant: { product: { customFields: { conditions: `<b>${id}</b>` } } } }));

/**
 * Read when the mock is called, so a test can still set it after `beforeEach`.
 */
let picture: string | null;
let proofs: ProofsService;

beforeEach(() => {
  picture = null;
  TestBed.configureTestingModule({
    providers: [
      provideNetwork(network),
      { provide: UserService, useValue: { getProfilPicture: async () => picture } satisfies Partial<UserService> },
      {
        provide: DocumentsFetchService,
        useValue: { getRequiredDocumentsByProfiles: async () => ({ data: { network: { profiles } } }) },
      },
      { provide: OrdersFetchService, useValue: { getConditionFromOrder: async () => ({ data: { order: { lines } } }) } },
    ],
  });
  proofs = TestBed.inject(ProofsService);
});

// Without a ticket, the identity documents are joined by those of the network, and PASSPORT,
// present in both, is listed once. An age to prove or a selfie leaves the network's list out.
// CERTIFIED asks for no selfie, so with a proven age that list is all that remains.
it.each<[string, TicketToProve | undefined, string[]]>([
  ['no ticket', undefined, ['ID_CARD', 'PASSPORT', 'DRIVER_LICENSE']],
  ['an age to prove', { state: { age: false }, isPhotoRequired: 'NO' }, ['ID_CARD', 'PASSPORT']],
  [
    'an age and a profile to prove',
    { state: { age: false }, profiles: ['solidaire'] },
    ['ID_CARD', 'PASSPORT', 'CSS_CERTIFICATE'],
  ],
  ['only a face to show', { state: { age: true }, isPhotoRequired: 'VALIDATE' }, ['SELFIE']],
  ['a certified face', { state: { age: true }, isPhotoRequired: 'CERTIFIED' }, ['PASSPORT', 'DRIVER_LICENSE']],
])('offers, with %s and no profile picture, the documents $2', async (_, ticket, expected) =>
  expect(await proofs.getKinds(ticket)).toEqual(expected),
);

it('asks for no selfie of somebody who has a picture', async () => {
  picture = 'data:face';
  // The picture makes the selfie unnecessary. With the age proven too, nothing specific is left to
  // ask for, and the network's own list is offered.
  expect(await proofs.getKinds({ state: { age: true }, isPhotoRequired: 'VALIDATE' })).toEqual(['PASSPORT', 'DRIVER_LICENSE']);
});

it('finds the conditions of the ticket’s own order line', async () => {
  expect(await proofs.getConditions({ state: {}, ticketOrderLine: { id: '2', order: { id: 'o' } } })).toBe('<b>2</b>');
  // Without an order line, the result is empty and no order is requested.
  expect(await proofs.getConditions({ state: {} })).toBe('');
});
