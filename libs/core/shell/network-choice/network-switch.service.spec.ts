import { TestBed } from '@angular/core/testing';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { UserService } from '@core/identity/user/user.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkSwitchService } from './network-switch.service';
import { NetworkService } from '@core/foundation/network/network.service';

it.each([
  ['a first choice changes at once, whatever the terms', true, false, ['initNetwork', 'close', 'getUser']],
  ['a switch without new terms changes at once', false, true, ['initNetwork', 'close', 'getUser']],
  ['a network that cannot be had leaves the list open', false, false, ['initNetwork'], 'ydv2-ostrel'],
  ['a switch with new terms leaves the change to their window', true, true, ['open', 'manageDebts', 'close']],
])('%s', async (_, mandatory, isSwitching, expected, loaded = 'ydv2-aubrane') => {
  const calls: string[] = [];
  const note = (name: string) => async () => void calls.push(name);
  const agreements = { client: [], network: [{ mandatory }], services: {}, newAgreements: true };
  TestBed.configureTestingModule({
    providers: [
      { provide: AgreementsService, useValue: { getAgreements: async () => agreements } },
      { provide: NetworkService, useValue: { initNetwork: note('initNetwork'), current: () => ({ id: loaded }) } },
      { provide: ModalService, useValue: { open: note('open') } },
      {
        provide: UserService,
        useValue: {
          getReady: async () => aUser(),
          isConnected: () => true,
          getUser: note('getUser'),
          manageDebts: note('manageDebts'),
        },
      },
      { provide: TicketingService, useValue: { getTickets: async () => [] } },
    ],
  });
  await TestBed.inject(NetworkSwitchService)
    .pick('ydv2-aubrane', isSwitching, note('close'))
    .catch(() => null);
  expect(calls).toEqual(expected);
});
