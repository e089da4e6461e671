/*
 * Compares the pictures that the service returns with ones drawn by the real `drawCode`, so a
 * wrong text or barcode type shows as a different picture. The network, the token and the vendor's
 * plugin are replaced by fakes. The tests share one `fetch` mock, and each queues its answers in
 * the order of its calls.
 */
import { TestBed } from '@angular/core/testing';
import type { Ticket } from '@core/foundation/passenger/user-state';
import type { SharedComponentConfig } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { AuthService } from '@core/identity/token/auth.service';
import { Cb2dService } from '@core/tickets/barcode-vendor/cb2d.service';
import { BarcodeType, drawCode } from './draw-code';
import { TicketCodeService } from './ticket-code.service';

const { QRCODE, AZTECCODE } = BarcodeType;
const ask = vi.fn<typeof fetch>();

beforeEach(() => {
  // The reset also drops queued answers and counted calls, so that no test sees those of the one
  // before.
  vi.stubGlobal('fetch', ask.mockReset());
  // The token already contains its scheme, since `ask` puts it into the header unchanged.
  const auth = { getToken: async () => ({ access_token: 'Bearer secret' }) };
  TestBed.configureTestingModule({ providers: [{ provide: AuthService, useValue: auth }] });
});
afterEach(() => vi.unstubAllGlobals());

/**
 * The service id matters only for the vendor's barcode. The other cases ignore it.
 */
const getPicture = (type: string, value: string, service = 'town:bus') => {
  const ticket = { id: 't', service: { id: service }, lastValidValidation: { externalQrCode: { type, value } } };
  return TestBed.inject(TicketCodeService).getPicture(ticket as Ticket);
};

it('loads an operator’s code with the token from encrypted addresses only', async () => {
  ask.mockResolvedValueOnce(new Response('A^066')).mockResolvedValueOnce(new Response('no', { status: 401 }));
  expect(await getPicture('ACTOLL', 'https://operator.example/1')).toBe(await drawCode(QRCODE, 'A^066'));
  expect(ask).toHaveBeenCalledWith('https://operator.example/1', { headers: { Authorization: 'Bearer secret' } });
  const refused = await drawCode(QRCODE, 'error');
  expect(await getPicture('ACTOLL', 'https://operator.example/2')).toBe(refused);
  expect(await getPicture('ACTOLL', 'http://operator.example/3')).toBe(refused);
  // Three pictures but two requests: the `http:` address is refused before `fetch` is called.
  expect(ask).toHaveBeenCalledTimes(2);
});

it('rejects when the operator doesn’t answer, so that the former code can stay', async () => {
  ask.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  // A 504 rejects like a lost connection, while the 401 above gives a picture of "error".
  ask.mockResolvedValueOnce(new Response('', { status: 504 }));
  await expect(getPicture('ACTOLL', 'https://operator.example')).rejects.toThrow();
  await expect(getPicture('ACTOLL', 'https://operator.example')).rejects.toThrow();
});

it('draws the code "error" for an invalid base64 text', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  expect(await getPicture('CONDUENT', '???')).toBe(await drawCode(AZTECCODE, 'error'));
});

it('draws the vendor’s barcode only for services whose module uses it', async () => {
  const draw = vi.fn(async () => ({ statusCode: 'OK', bitmap: 'AAAA' }));
  // Must come before the first `inject`, which fixes the providers.
  TestBed.overrideProvider(Cb2dService, { useValue: { generateQRCodeWithEnrollRetry: draw } });
  const module = { serviceId: 'covoit', CB2DService: 'wordline' } as SharedComponentConfig;
  TestBed.inject(SharedComponentService).addSharedComponentConfig(module);
  expect(await getPicture('CB2D_WORDLINE', 'data', 'aubrane:covoit')).toBe('data:image/png;base64, AAAA');
  expect(draw).toHaveBeenCalledWith('data', 'aubrane:covoit');
  // Without a matching module there is no bitmap, so the word "error" takes its place in the
  // address.
  expect(await getPicture('CB2D_WORDLINE', 'data', 'aubrane:vosca')).toBe('data:image/png;base64, error');
  expect(draw).toHaveBeenCalledOnce();
});
