import { TestBed } from '@angular/core/testing';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import type { SharedComponentConfig } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { Cb2dService } from '@core/tickets/barcode-vendor/cb2d.service';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { ValidationService } from './validation.service';

const REFUSED = 'quenvo.core.shop.wallet.validationTicketNotOK';
const aTicket = (id: string, global = true) =>
  ({ id, name: id, service: { id: 'aubrane:covoit' }, state: { global } }) as unknown as DecoratedTicket;

function start(enroll: () => Promise<unknown[]> = async () => [undefined]) {
  const validateItem = vi.fn(async ({ id }: DecoratedTicket, _code?: string) => ({ isValid: id !== 'refused' }));
  const findValidated = vi.fn(async (): Promise<DecoratedTicket[]> => []);
  const toasts: string[] = [];
  const ask = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      ...provideUser(),
      provideNetwork(),
      { provide: TicketingService, useValue: { validateItem, findValidated } },
      { provide: ModalService, useValue: { ask } },
      { provide: Cb2dService, useValue: { enroll } },
      { provide: ToasterService, useValue: { enabled: ({ content }: { content: string }) => toasts.push(content) } },
      {
        provide: I18nService,
        useValue: { instant: (key: string, n: Record<string, number>) => `${key} ${n['valid']}/${n['all']}` },
      },
      { provide: AnalyticsService, useValue: { sendEvent: async () => undefined } },
    ],
  });
  const module = { serviceId: 'covoit', CB2DService: 'wordline' } as SharedComponentConfig;
  TestBed.inject(SharedComponentService).addSharedComponentConfig(module);
  return { service: TestBed.inject(ValidationService), ask, validateItem, findValidated, toasts };
}

it('goes on after a refusal, leaves out what the passenger may not use, and says how many can travel', async () => {
  const { service, validateItem, toasts } = start();
  const tickets = [aTicket('refused'), aTicket('forbidden', false), aTicket('good')];
  expect(await service.validTickets(tickets, 'BUS-7')).toBe(true);
  expect(validateItem.mock.calls.map(([{ id }, code]) => [id, code])).toEqual([
    ['refused', 'BUS-7'],
    ['good', 'BUS-7'],
  ]);
  expect(toasts.slice(1)).toEqual(['quenvo.core.shop.wallet.oneTicketOK 1/2']);
});

it.each<[string, () => Promise<unknown[]>]>([
  ['is refused', async () => [{ error: 'UNKNOWN_ERROR' }]],
  ['fails', () => Promise.reject(new Error('lost'))],
])('tells it like a refusal when the phone’s enrolment %s', async (_, enroll) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { service, validateItem, toasts } = start(enroll);
  expect(await service.validTickets([aTicket('good')])).toBe(false);
  expect([toasts.at(-1), validateItem.mock.calls]).toEqual([REFUSED, []]);
});

it('begins no second validation while one runs, and tells the next passenger nothing of it', async () => {
  const { service, ask, validateItem, toasts } = start();
  let isSameUser = true;
  vi.spyOn(TestBed.inject(TokenStoreService), 'followSession').mockReturnValue(() => isSameUser);
  let answer = () => undefined as void;
  validateItem.mockReturnValue(new Promise((done) => (answer = () => done({ isValid: false }))));
  const running = service.validTickets([aTicket('a'), aTicket('b')]);
  await vi.waitFor(() => expect(validateItem).toHaveBeenCalledOnce());
  expect([await service.askToValidate([aTicket('a')], undefined, async () => undefined), ask.mock.calls]).toEqual([{}, []]);
  isSameUser = false;
  answer();
  expect([await running, validateItem.mock.calls.length, toasts.includes(REFUSED)]).toEqual([false, 1, false]);
});

it('lets the sheet stay until the validated ticket can be shown', async () => {
  const { service, ask } = start();
  const steps: string[] = [];
  ask.mockImplementation(async () => {
    await service.validTickets([aTicket('good')]);
    steps.push('sheet closed');
  });
  const results = await service.askToValidate([aTicket('good')], undefined, async () => void steps.push('tickets loaded'));
  expect([steps, results]).toEqual([['tickets loaded', 'sheet closed'], { good: true }]);
});

it.each([
  ['refused', [], 'validationTicketNotOK', false],
  ['refused', ['good'], 'validationTicketOK', true],
  ['lost', [], 'unknownOutcome', true], // the sheet makes way for the tickets, which may tell
  ['lost', ['good'], 'validationTicketOK', true],
  [undefined, ['good'], 'validationTicketOK', true], // a plain no: another phone has used it just before
] as const)('looks how the ticket stands when its validation is %s, and finds %j in use', async (doubt, inUse, told, isShown) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { service, validateItem, findValidated, toasts } = start();
  validateItem.mockResolvedValue({ isValid: false, online: !doubt, doubt } as { isValid: boolean });
  findValidated.mockResolvedValue(inUse.map((id) => aTicket(id)));
  expect(await service.validTickets([aTicket('good')])).toBe(isShown);
  expect(toasts.slice(1)).toEqual([expect.stringMatching(new RegExp(`\\.${told}$`))]);
});

it('tells again when the second of two tickets shows in use only later', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { service, validateItem, findValidated, toasts } = start();
  const tickets = [aTicket('a'), aTicket('b')];
  validateItem.mockResolvedValue({ isValid: false, doubt: 'refused' } as { isValid: boolean });
  findValidated.mockResolvedValueOnce([tickets[0]]).mockResolvedValue(tickets);
  expect(await service.validTickets(tickets)).toBe(true);
  window.dispatchEvent(new Event('online'));
  await vi.waitFor(() => expect(toasts).toHaveLength(3));
  expect(toasts.slice(1)).toEqual(['quenvo.core.shop.wallet.oneTicketOK 1/2', 'quenvo.core.shop.wallet.validationTicketOK']);
});
