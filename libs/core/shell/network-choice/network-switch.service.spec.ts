/*
 * Runs the real `NetworkSwitchService` with fakes around it that write their calls into one list,
 * so that the tests can compare which steps ran and in what order. The table covers a first
 * choice, a switch with and without mandatory terms, and a network that doesn't load. The last
 * test lets three choices overlap and answers them out of order.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { UserService } from '@core/identity/user/user.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkSwitchService } from './network-switch.service';
import { aNetwork } from '@core/foundation/network/network.fixture';
import { NetworkService } from '@core/foundation/network/network.service';

// The optional last column is the network that is current after loading. "ydv2-ostrel" isn't the
// one picked, so the service throws before it closes the list.
it.each([
  ['changes the network at once at the first choice, even with new terms', true, false, ['initNetwork', 'close', 'getUser']],
  ['changes the network at once if there are no new terms', false, true, ['initNetwork', 'close', 'getUser']],
  ['leaves the list open if the network can’t be loaded', false, false, ['initNetwork'], 'ydv2-ostrel'],
  ['opens new terms first, whose sheet then changes the network', true, true, ['open', 'manageDebts', 'close']],
])('%s', async (_, mandatory, isSwitching, expected, loaded = 'ydv2-aubrane') => {
  const { switcher, calls, note } = setUp(async () => [{ mandatory }], loaded);
  // The row with the failed load rejects here. Catching that lets the test go on to compare the
  // calls.
  await switcher.pick('ydv2-aubrane', isSwitching, note('close')).catch(() => null);
  expect(calls).toEqual(expected);
});

it('ignores the answers for a network once another one is selected', async () => {
  // Keeps the function that answers each open request, by network id, so that the test decides the
  // order of the answers.
  const answers: Record<string, (agreements: object[]) => void> = {};
  const { switcher, calls, note } = setUp((id) => new Promise((done) => (answers[id] = done)), 'ydv2-brenne');
  const picked = ['ydv2-aubrane', 'ydv2-valmont', 'ydv2-brenne'].map((id) => switcher.pick(id, true, note(`close ${id}`)));
  // `pick` waits for the passenger's record before it asks for the terms, so the three functions
  // aren't there at once.
  await vi.waitFor(() => expect(Object.keys(answers)).toHaveLength(3));
  answers['ydv2-brenne']([]);
  // Arrives after a newer choice, so these mandatory terms must not open a sheet: "open" has to be
  // absent from the calls.
  answers['ydv2-aubrane']([{ mandatory: true }]);
  answers['ydv2-valmont']([]);
  expect([await Promise.all(picked), calls]).toEqual([
    [false, false, true],
    ['initNetwork', 'close ydv2-brenne', 'getUser'],
  ]);
});

function setUp(getTerms: (networkId: string) => Promise<object[]>, loaded: string) {
  const calls: string[] = [];
  // Returns a function that writes the name down when called; `note` itself records nothing.
  const note = (name: string) => async () => void calls.push(name);
  // Puts the terms under `network`, where the service looks for mandatory ones.
  const getAgreements = async (_: unknown, _isNew: boolean, id: string) => ({ network: await getTerms(id) });
  let choices = 0;
  // Three choices get the numbers 1, 2 and 3. From then on `choices` is 3, so only the function of
  // the third returns true.
  const followChoice = () => {
    const choice = ++choices;
    return () => choice === choices;
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: AgreementsService, useValue: { getAgreements } },
      {
        provide: NetworkService,
        useValue: {
          followChoice,
          initNetwork: note('initNetwork'),
          current: signal(aNetwork({ id: loaded })),
        } satisfies Partial<NetworkService>,
      },
      { provide: ModalService, useValue: { open: note('open') } },
      {
        provide: UserService,
        useValue: {
          getReady: async () => aUser(),
          // Signed in, so that the steps which concern the passenger, "getUser" and "manageDebts",
          // take part in the expected order.
          isConnected: () => true,
          getUser: note('getUser'),
          manageDebts: note('manageDebts'),
        } satisfies Partial<UserService>,
      },
      { provide: TicketingService, useValue: { getTickets: async () => [] } },
    ],
  });
  return { switcher: TestBed.inject(NetworkSwitchService), calls, note };
}
