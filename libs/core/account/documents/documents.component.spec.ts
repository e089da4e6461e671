/*
 * Tests the page cards together with the `DocumentCaptureService` that the component provides,
 * while the user, token and toast services are mocks. `draw` renders the component and returns
 * helpers that wait for the answers, so that a test can check the result right after `pick` or
 * `show`. The `passenger` signal stands for the session: a mock that sets it in the middle of a
 * call plays a sign-out or a change of passenger.
 */
import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { asUnsent } from '@core/api/is-answer';
import { DocumentType } from '@core/api/schema.generated';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import type { UserState } from '@core/foundation/passenger/user-state';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SupportingDocumentsService } from '@core/identity/account-changes/supporting-documents.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { DocumentsComponent } from './documents.component';

const users = { addDocument: vi.fn(), sendDocuments: vi.fn(), getDocuments: vi.fn() };
const forget = vi.fn();
const getToken = vi.fn();
const toast = vi.fn<(toast: Toast) => void>();
const complete = vi.fn();
const passenger = signal<UserState | null>(null);

/** Draws the component. The picked pages are PDF files, which need no cropping. */
async function draw(type: DocumentType) {
  const kind = signal(type);
  // `kind` is a signal so that `show` can change the type later. With `withReset`, such a change
  // also forgets the captured pages.
  const fixture = TestBed.createComponent(DocumentsComponent, {
    bindings: [inputBinding('type', kind), inputBinding('withReset', () => true), outputBinding('inputFormChange', complete)],
  });
  const host = fixture.nativeElement as HTMLElement;
  /** Waits until all answers have come and are drawn. */
  const settle = async () => {
    await fixture.whenStable();
    // A timer fires after the promise callbacks already queued, so the mocked answers have been
    // handled by then. The second `whenStable` lets the signals they changed be drawn.
    await new Promise((resolve) => setTimeout(resolve));
    await fixture.whenStable();
  };
  await settle();
  return {
    show: async (next: DocumentType) => {
      kind.set(next);
      await settle();
    },
    // Gives one boolean per card, in the order of the pages: [true, false] means that the second
    // page is still to come.
    marks: () => [...host.querySelectorAll('.card')].map((card) => !!card.querySelector('.captured')),
    pick: async (index: number) => {
      const chooser = host.querySelectorAll('input')[index];
      // The setter of `files` accepts no plain array, so an own property hides it. It must be
      // configurable because a test may pick a file for the same card twice. The file needs some
      // content: `choose` treats an empty one as no file.
      Object.defineProperty(chooser, 'files', {
        value: [new File(['%PDF'], 'a.pdf', { type: 'application/pdf' })],
        configurable: true,
      });
      chooser.dispatchEvent(new Event('change'));
      await settle();
    },
  };
}

beforeEach(() => {
  passenger.set(aUser());
  getToken.mockReset().mockResolvedValue({ access_token: 'Bearer x' });
  // The mocks are shared by the tests, so calls and answers left over from the previous test are
  // removed here. By default the calls succeed; `getDocuments` then resolves to undefined, which
  // `findIds` reads as an empty list.
  for (const mock of [...Object.values(users), forget, toast, complete]) mock.mockReset().mockResolvedValue(undefined);
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      { provide: ModalService, useValue: {} },
      { provide: ToasterService, useValue: { enabled: toast } },
      provideNetwork(),
      provideUser(passenger),
      { provide: AuthService, useValue: { getToken } },
      { provide: UserService, useValue: users satisfies Partial<UserService> },
      { provide: SupportingDocumentsService, useValue: { forget } },
    ],
  });
});

it('registers a document with two sides once both are uploaded', async () => {
  const { pick, marks } = await draw(DocumentType.ID_CARD);
  await pick(0);
  expect(marks()).toEqual([true, false]);
  expect(toast).toHaveBeenLastCalledWith({ content: 'account.waitingOther', priority: 3 });
  expect(users.sendDocuments).not.toHaveBeenCalled();
  await pick(1);
  expect(users.sendDocuments).toHaveBeenCalledExactlyOnceWith('ID_CARD');
  expect(complete).toHaveBeenCalledExactlyOnceWith('ID_CARD');
  expect(toast).toHaveBeenLastCalledWith({ content: 'account.pictureUploaded', priority: 4 });
  // The pages are forgotten before the first one. At the second pick, the first page is already in
  // `captured`, so `beginAnew` keeps what was uploaded.
  expect(forget).toHaveBeenCalledOnce();
});

it('marks no page as sent if the document couldn’t be registered', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Rejects once, so that the second attempt below can succeed.
  users.sendDocuments.mockRejectedValueOnce(asUnsent(new Error('offline')));
  const { pick, marks } = await draw(DocumentType.ID_CARD);
  await pick(0);
  await pick(1);
  // Both uploads went through, but `register` unmarks the pages of a document that wasn't
  // registered.
  expect(marks()).toEqual([false, false]);
  expect(complete).not.toHaveBeenCalled();
  expect(toast).toHaveBeenLastCalledWith({ content: 'errors.picture.errorDocument', priority: 4 });
  // The next attempt forgets the pages of the first one.
  await pick(0);
  // With both marks gone, this page counts as the first of a new document: one call per attempt
  // makes two.
  expect(forget).toHaveBeenCalledTimes(2);
  await pick(1);
  expect(complete).toHaveBeenCalledOnce();
});

it('registers uploaded pages even if the list of documents can’t be loaded', async () => {
  // Rejects for the whole test: both when the list is noted before sending and when it is
  // refreshed after success. Neither failure may stop the registration.
  users.getDocuments.mockRejectedValue(new Error('503'));
  vi.spyOn(console, 'error').mockReturnValue();
  const { pick, marks } = await draw(DocumentType.PASSPORT);
  await pick(0);
  expect([users.sendDocuments, complete].map(({ mock }) => mock.calls)).toEqual([[['PASSPORT']], [['PASSPORT']]]);
  expect(marks()).toEqual([true]);
});

it('neither registers a document nor shows a message after the passenger has signed out', async () => {
  // The passenger signs out while the page is uploading, so `send` stops at its second check of
  // the session, before it marks the page.
  users.addDocument.mockImplementation(async () => passenger.set(null));
  const { pick, marks } = await draw(DocumentType.PASSPORT);
  await pick(0);
  expect(users.sendDocuments).not.toHaveBeenCalled();
  expect(toast).not.toHaveBeenCalled();
  expect(marks()).toEqual([false]);
});

it('uploads nothing with the next passenger’s token', async () => {
  getToken.mockImplementation(async () => {
    // The passenger changes while the token is awaited. `send` has to notice this before it
    // uploads, and it ends without an error, hence without a toast.
    passenger.set(aUser({ id: 'next' }));
    return { access_token: 'Bearer next' };
  });
  const { pick } = await draw(DocumentType.PASSPORT);
  await pick(0);
  expect([users.addDocument.mock.calls, toast.mock.calls]).toEqual([[], []]);
});

it('forgets the uploaded pages when another type of document is chosen', async () => {
  const { pick, marks, show } = await draw(DocumentType.DRIVER_LICENSE);
  await pick(0);
  await show(DocumentType.STUDENT_CARD);
  // STUDENT_CARD has no entry in `SIDES`, so there is a single generic card.
  expect(marks()).toEqual([false]);
  await show(DocumentType.DRIVER_LICENSE);
  // The first page was uploaded, but the change of type has cleared its mark.
  expect(marks()).toEqual([false, false]);
  expect(complete).not.toHaveBeenCalled();
});
