/*
 * Drives the real ValidationService with ticketing, sheets, toasts and analytics replaced by
 * mocks. start() builds a fresh set for each test and returns the mocks with a validate() shortcut
 * to validTickets, while the tests of the sheet call askToValidate and let the ask mock play the
 * passenger. What the passenger is told is read from toasts, and what is reported to analytics
 * from counted. The first toast of a run announces that validation is under way, so outcomes are
 * read from the second one on.
 */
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
/**
 * state.global decides whether validTickets sends a ticket at all, so passing false makes one that
 * is skipped.
 */
const aTicket = (id: string, global = true) =>
  ({ id, name: id, service: { id: 'aubrane:covoit' }, state: { global } }) as unknown as DecoratedTicket;

/**
 * enroll resolves to one failure for each module, and undefined stands for success. The default
 * [undefined] therefore lets every validation go ahead.
 */
function start(enroll: () => Promise<unknown[]> = async () => [undefined]) {
  // Refuses only the id 'refused'. The answer has neither online nor doubt, so after such a
  // refusal send() ends with 'unsent', not 'refused'.
  const validateItem = vi.fn(async ({ id }: DecoratedTicket, _code?: string) => ({ isValid: id !== 'refused' }));
  const findValidated = vi.fn(async (): Promise<DecoratedTicket[]> => []);
  const [toasts, counted]: string[][] = [[], []];
  const enabled = vi.fn(({ content }: { content: string; priority?: number }) => toasts.push(content));
  const ask = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      ...provideUser(),
      provideNetwork(),
      { provide: TicketingService, useValue: { validateItem, findValidated } },
      { provide: ModalService, useValue: { ask } },
      { provide: Cb2dService, useValue: { enroll } },
      { provide: ToasterService, useValue: { enabled } },
      {
        provide: I18nService,
        useValue: { instant: (key: string, n: Record<string, number>) => `${key} ${n['valid']}/${n['all']}` },
      },
      { provide: AnalyticsService, useValue: { sendEvent: async ({ name }: { name: string }) => counted.push(name) } },
    ],
  });
  // CB2DService has to be set: without it enrolPhone returns true at once, and enroll would not be
  // called in the tests of a failing enrolment.
  const module = { serviceId: 'covoit', CB2DService: 'wordline' } as SharedComponentConfig;
  TestBed.inject(SharedComponentService).addSharedComponentConfig(module);
  const service = TestBed.inject(ValidationService);
  const validate = (tickets: DecoratedTicket[], code?: string) => service.validTickets(tickets, {}, async () => undefined, code);
  return { service, validate, ask, validateItem, findValidated, enabled, toasts, counted };
}

it('validates the other tickets after a refusal, skips unusable ones, and reports how many are valid', async () => {
  const { validate, validateItem, toasts } = start();
  const tickets = [aTicket('refused'), aTicket('forbidden', false), aTicket('good')];
  expect(await validate(tickets, 'BUS-7')).toBe(true);
  expect(validateItem.mock.calls.map(([{ id }, code]) => [id, code])).toEqual([
    ['refused', 'BUS-7'],
    ['good', 'BUS-7'],
  ]);
  // The skipped ticket gets no entry in the results, so the total is 2 and not 3.
  expect(toasts.slice(1)).toEqual(['quenvo.core.shop.wallet.oneTicketOK 1/2']);
});

it.each<[string, () => Promise<unknown[]>]>([
  ['is refused', async () => [{ error: 'UNKNOWN_ERROR' }]],
  ['fails', () => Promise.reject(new Error('lost'))],
])('reports a refused validation when the phone’s enrolment %s', async (_, enroll) => {
  // Only the rejected enrolment is logged by enrolPhone. The spy keeps that expected error out of
  // the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  const { validate, validateItem, toasts } = start(enroll);
  expect(await validate([aTicket('good')])).toBe(false);
  expect([toasts.at(-1), validateItem.mock.calls]).toEqual([REFUSED, []]);
});

it('stops validating when the passenger changes, and shows no message', async () => {
  const { validate, validateItem, toasts } = start();
  let isSameUser = true;
  // Must be replaced before validate() runs, because validTickets takes its check from
  // followSession at the very start and keeps it.
  for (const follow of ['followSession', 'followWriter'] as const)
    vi.spyOn(TestBed.inject(TokenStoreService), follow).mockReturnValue(() => isSameUser);
  // The passenger changes while the first answer is on its way. The loop checks before each
  // ticket, so 'b' is not sent, and the single toast is the one shown at the start.
  validateItem.mockImplementation(async () => ({ isValid: (isSameUser = false) }));
  expect([await validate([aTicket('a'), aTicket('b')]), validateItem.mock.calls.length, toasts.length]).toEqual([false, 1, 1]);
});

it('offers only other tickets while a validation is pending, and reports each outcome separately', async () => {
  const { service, ask, validateItem, toasts } = start();
  let answer = () => undefined as void;
  // Only the first validation hangs, until answer() is called. Later calls fall back to the
  // default mock and succeed at once.
  validateItem.mockReturnValueOnce(new Promise((done) => (answer = () => done({ isValid: true }))));
  const swipe = async (_: unknown, { stack, validate }: { stack: DecoratedTicket[]; validate: (all: unknown) => unknown }) => {
    void validate(stack.slice(0, 1)); // the passenger closes the sheet before the answer comes
  };
  ask.mockImplementation(swipe);
  const open = (...ids: string[]) =>
    service.askToValidate(
      ids.map((id) => aTicket(id)),
      undefined,
      async () => undefined,
    );
  const hanging = open('a', 'c');
  await vi.waitFor(() => expect(validateItem).toHaveBeenCalledOnce());
  // 'a' is under way, so the stack would begin with 'c' instead of the tapped ticket. Then no
  // sheet opens: the result is empty, and the second toast repeats that a validation is under way.
  expect([await open('a', 'c'), ask.mock.calls.length, toasts.length]).toEqual([{}, 1, 2]);
  // Here the tapped ticket 'b' is free, so the sheet opens and merely leaves out 'a'.
  expect(await open('b', 'a')).toEqual({ b: true });
  expect((ask.mock.calls[1] as Parameters<typeof swipe>)[1].stack.map(({ id }) => id)).toEqual(['b']);
  answer();
  // Each call to askToValidate has its own results object, so the outcome of 'b' doesn't turn up
  // here.
  expect(await hanging).toEqual({ a: true });
});

it('keeps the sheet open until the tickets are loaded after the validation', async () => {
  const { service, ask } = start();
  const steps: string[] = [];
  ask.mockImplementation(async (_, { stack, validate }: { stack: unknown; validate: (stack: unknown) => Promise<boolean> }) => {
    // Awaited, unlike the swipe in the test above: the sheet closes only when validate resolves,
    // which is after itemsValidated.
    await validate(stack);
    steps.push('sheet closed');
  });
  const results = await service.askToValidate([aTicket('good')], undefined, async () => void steps.push('tickets loaded'));
  expect([steps, results]).toEqual([['tickets loaded', 'sheet closed'], { good: true }]);
});

const [OK, ERROR] = ['ticket_validated', 'ticket_error_validation'];

it.each([
  ['refused', [], 'validationTicketNotOK', false, [ERROR]],
  ['refused', ['good'], 'validationTicketOK', true, [OK]],
  ['lost', [], 'unknownOutcome', true, []], // the sheet closes, since the list of tickets may show the outcome
  ['lost', ['good'], 'validationTicketOK', true, [OK]],
  [undefined, ['good'], 'validationTicketOK', true, [OK]], // refused, because another phone has just validated the ticket
] as const)(
  'looks for the ticket’s state when its validation is %s, and finds %j in use',
  async (doubt, inUse, told, isShown, events) => {
    const { validate, validateItem, findValidated, enabled, toasts, counted } = start();
    // Without a doubt, online is true, and send() itself notes the refusal as 'refused'. In the
    // other rows, online is false and the doubt is passed on as it is.
    validateItem.mockResolvedValue({ isValid: false, online: !doubt, doubt } as { isValid: boolean });
    findValidated.mockResolvedValue(inUse.map((id) => aTicket(id)));
    expect(await validate([aTicket('good')])).toBe(isShown);
    expect(toasts.slice(1)).toEqual([expect.stringMatching(new RegExp(`\\.${told}$`))]);
    // 5 is the priority of an outcome. The toast shown at the start has 3.
    expect([enabled.mock.lastCall?.[0].priority, counted]).toEqual([5, events]);
  },
);

it('reports again when the second of two tickets shows as in use only later', async () => {
  const { validate, validateItem, findValidated, toasts, counted } = start();
  const tickets = [aTicket('a'), aTicket('b')];
  validateItem.mockResolvedValue({ isValid: false, doubt: 'refused' } as { isValid: boolean });
  // The first look finds only 'a', which gives 1/2. Each later look finds both.
  findValidated.mockResolvedValueOnce([tickets[0]]).mockResolvedValue(tickets);
  expect(await validate(tickets)).toBe(true);
  window.dispatchEvent(new Event('online'));
  // The event returns before the new look has finished, so the third toast has to be waited for.
  await vi.waitFor(() => expect(toasts).toHaveLength(3));
  expect(toasts.slice(1)).toEqual(['quenvo.core.shop.wallet.oneTicketOK 1/2', 'quenvo.core.shop.wallet.validationTicketOK']);
  // 'a' and 'b' are counted first, as valid and refused. The later report counts only 'b' again,
  // since the result of 'a' hasn't changed.
  expect(counted).toEqual([OK, ERROR, OK]);
});
