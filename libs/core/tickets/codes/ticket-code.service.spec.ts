import { TestBed } from '@angular/core/testing';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { AuthService } from '@core/identity/token/auth.service';
import { BarcodeType, drawCode } from './draw-code';
import { TicketCodeService } from './ticket-code.service';

const { QRCODE, AZTECCODE } = BarcodeType;
const ask = vi.fn<typeof fetch>();

beforeEach(() => {
  vi.stubGlobal('fetch', ask.mockReset());
  const auth = { getToken: async () => ({ access_token: 'Bearer secret' }) };
  TestBed.configureTestingModule({ providers: [{ provide: AuthService, useValue: auth }] });
});
afterEach(() => vi.unstubAllGlobals());

const getPicture = (type: string, value: string) =>
  TestBed.inject(TicketCodeService).getPicture({ id: 't', lastValidValidation: { externalQrCode: { type, value } } } as Ticket);

it('gives the token to safe addresses only, and draws the answer as it is', async () => {
  ask.mockResolvedValueOnce(new Response('A^066')).mockResolvedValueOnce(new Response('no', { status: 401 }));
  expect(await getPicture('ACTOLL', 'https://operator.example/1')).toBe(await drawCode(QRCODE, 'A^066'));
  expect(ask).toHaveBeenCalledWith('https://operator.example/1', { headers: { Authorization: 'Bearer secret' } });
  const refused = await drawCode(QRCODE, 'error');
  expect(await getPicture('ACTOLL', 'https://operator.example/2')).toBe(refused);
  expect(await getPicture('ACTOLL', 'http://operator.example/3')).toBe(refused);
  expect(ask).toHaveBeenCalledTimes(2);
});

it('rejects when the operator doesn’t answer, so that the former code can stay', async () => {
  ask.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await expect(getPicture('ACTOLL', 'https://operator.example')).rejects.toThrow();
});

it('draws what is no base64 as an error', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  expect(await getPicture('CONDUENT', '???')).toBe(await drawCode(AZTECCODE, 'error'));
});
