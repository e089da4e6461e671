/*
 * Checks when a passenger's consent to text messages is sent and when it is held back or dropped.
 * `BroadcastConsentsService` runs here with the real `ConsentBoxesService`, while the agreements,
 * the user and the toaster are fakes. Each test calls `start` with the consents already given,
 * moves the SMS switch, and then certifies the phone number to see what still goes out. The `user`
 * signal and the `createConsent` mock are shared by the tests, so `start` sets both back first.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { AgreementCategory } from '@core/api/schema.generated';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { ConsentBoxesService } from '@core/identity/agreements/consent-boxes.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { BroadcastConsentsService } from './broadcast-consents.service';

const createConsent = vi.fn();
const user = signal(aUser());
const { RECEIVE_EMAIL, RECEIVE_SMS, CGU } = AgreementCategory;

async function start(consents: Partial<Record<AgreementCategory, boolean>>) {
  // Echoes the consent it was given, so that a saved switch keeps the position the test gave it.
  createConsent.mockReset().mockImplementation(async (_, consent: boolean) => ({ consent }));
  user.set(aUser({ certificationAttributes: { phone: false } }));
  // CGU is there to be filtered out: three agreements go in, and two switches must come out. A
  // category missing from `consents` gets null, as if the passenger had never answered.
  const network = [CGU, RECEIVE_EMAIL, RECEIVE_SMS].map((category) => ({
    id: category,
    category,
    lastConsent: category in consents ? { consent: consents[category] } : null,
  }));
  TestBed.configureTestingModule({
    providers: [
      BroadcastConsentsService,
      ConsentBoxesService,
      provideTranslateService(),
      provideNetwork(),
      provideUser(),
      { provide: AgreementsService, useValue: { getAgreements: async () => ({ network }) } },
      {
        provide: UserService,
        useValue: { current: user, createConsent, getReady: async () => user() } satisfies Partial<UserService>,
      },
      { provide: ToasterService, useValue: { enabled: () => undefined } },
    ],
  });
  const service = TestBed.inject(BroadcastConsentsService);
  TestBed.tick();
  await vi.waitFor(() => expect(service.toggles()).toHaveLength(2));
  // The agreements have only just loaded. This second tick runs the effect that fills the boxes
  // with them.
  TestBed.tick();
  const shown = () => service.toggles().map(({ consent }) => consent);
  // Index 1 is SMS because the service keeps the order of the list above, after CGU is removed.
  const turnSms = (consent: boolean) => service.switchToggle(service.toggles()[1].agreement, consent);
  const certify = async () => {
    user.set(aUser({ certificationAttributes: { phone: true } }));
    TestBed.tick();
    // Lets pending promises finish, so that a test expecting no call can't pass merely because the
    // call comes late.
    await new Promise((resolve) => setTimeout(resolve));
  };
  return { service, shown, turnSms, certify };
}

it('saves the consent to text messages only once the phone number is verified', async () => {
  const { shown, turnSms, certify } = await start({ [RECEIVE_EMAIL]: true });
  turnSms(true);
  TestBed.tick();
  // The switch already shows as on although nothing has been sent.
  expect([shown(), createConsent.mock.calls]).toEqual([[true, true], []]);
  await certify();
  expect([shown(), createConsent.mock.calls]).toEqual([[true, true], [[RECEIVE_SMS, true]]]);
});

it('saves a refusal of text messages at once, and drops the consent that was waiting', async () => {
  const { shown, turnSms, certify } = await start({ [RECEIVE_SMS]: true });
  turnSms(false);
  turnSms(true);
  turnSms(false);
  // Only the two refusals are sent. The consent between them is held, and the second refusal
  // clears it, so certifying the number adds no third call.
  await vi.waitFor(() => expect(createConsent.mock.calls.map(([, consent]) => consent)).toEqual([false, false]));
  await certify();
  expect([shown(), createConsent.mock.calls.length]).toEqual([[false, false], 2]);
});

it('drops a waiting consent when the page is left', async () => {
  const { service, shown, turnSms, certify } = await start({});
  turnSms(true);
  service.leave();
  await certify();
  expect([shown(), createConsent.mock.calls]).toEqual([[false, false], []]);
});
