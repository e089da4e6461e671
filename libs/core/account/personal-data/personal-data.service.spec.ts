/*
 * Tests saving and phone deletion of the personal data service against mocked user, fetch and
 * toast services. One signal holds the signed-in passenger for all of them, so a test can play a
 * sign-out by setting it. Before each test the passenger, the mocks and the service are set up
 * anew, and results are read from the toasts and the recorded calls.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { asUnsent } from '@core/api/is-answer';
import { Gender } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import type { UserState } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { PersonalDataService } from './personal-data.service';

const MANAGE = 'quenvo.core.account.manage.';
const awa = aUser({
  lastName: "N'Diaye",
  attributes: { ...aUser().attributes, phone: '+99912' },
  certificationAttributes: { phone: true },
});
const user = signal<UserState | null>(awa);
const deleteAttribute = vi.fn();
/**
 * getReady must stay first: it is a plain function without mockReset, and the reset loop skips the
 * first entry.
 */
const users = {
  getReady: async () => user()!,
  getUser: vi.fn(),
  update: vi.fn(),
  getSmsAgreement: vi.fn(),
  createConsent: vi.fn(),
};
const toast = vi.fn();
let data: PersonalDataService;

beforeEach(() => {
  user.set(awa);
  // Drops rejections prepared by an earlier test, which would otherwise leak into the next row of
  // the table.
  for (const mock of [deleteAttribute, toast, ...Object.values(users).slice(1)])
    (mock as typeof toast).mockReset().mockResolvedValue({});
  // Must follow the loop, which would replace this answer with an empty object.
  users.getSmsAgreement.mockResolvedValue({ id: 'sms', lastConsent: { consent: true } });
  TestBed.configureTestingModule({
    providers: [
      provideUser(user),
      provideNetwork(),
      { provide: UserService, useValue: users satisfies Partial<UserService> },
      { provide: UsersFetchService, useValue: { deleteAttribute } },
      { provide: ToasterService, useValue: { enabled: toast } },
    ],
  });
  TestBed.inject(ConfigService).set({ 'global.notification.status': NotificationStatus.PUSH });
  data = TestBed.inject(PersonalDataService);
});
const toasts = () => toast.mock.calls.map(([{ content }]) => content as string);

it('saves a single changed field although an unchanged one doesn’t match its pattern', async () => {
  users.update.mockResolvedValue('update');
  const form = await data.getForm();
  form.controls.gender.setValue(Gender.OTHER);
  form.controls.gender.markAsDirty();
  expect(await data.save(form)).toBe(true);
  // The update receives the form control itself, and no key for the fields left alone.
  expect(users.update).toHaveBeenCalledExactlyOnceWith({ gender: form.controls.gender });
  form.controls.lastName.setValue("N'Diaye 2");
  // Array items are evaluated in order, so the second save has ended before the toasts are read.
  // The list covers both saves.
  expect([await data.save(form), toasts()]).toEqual([false, [`${MANAGE}validation`, `${MANAGE}failed`]]);
});

// The columns are the title, the preparation, whether the page is told of the deletion, the
// expected toast keys and the number of consent calls.
it.each<[string, () => void, boolean, string[], number]>([
  ['was never sent', () => deleteAttribute.mockRejectedValue(asUnsent(new Error('offline'))), false, ['deletePhoneError'], 0],
  [
    'succeeds, but not the change of the consent after it',
    () => users.createConsent.mockRejectedValue(new Error('offline')),
    true,
    ['deletePhoneSuccess'],
    1,
  ],
  ['ends after a sign-out', () => deleteAttribute.mockImplementation(async () => user.set(aUser({ id: 'next' }))), false, [], 0],
])('tells only the same passenger when the deletion of a phone number %s', async (_, prepare, isDeleted, told, consents) => {
  // Keeps the failures provoked here out of the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  prepare();
  const follow = vi.fn();
  await data.deletePhone(follow);
  expect(follow).toHaveBeenCalledTimes(isDeleted ? 1 : 0);
  // The consent may change after deletePhone has resolved, so this polls, while the follow-up must
  // already have run.
  await vi.waitFor(() => expect(users.createConsent).toHaveBeenCalledTimes(consents));
  expect(toasts()).toEqual(told.map((key) => MANAGE + key));
});
