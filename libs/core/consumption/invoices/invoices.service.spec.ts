/*
 * Checks the download of invoices in a browser, from the choice of the address to the opened file,
 * against a simulated backend. `setUp` replaces what surrounds the service and returns handles to
 * observe it: the files opened, the messages told, and a session that a test can end. The tests
 * start a download without awaiting it, let it reach its request, answer that and only then await
 * the end.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { InvoicesService } from './invoices.service';

/**
 * The service awaits the token before it sends the request. A timer fires after the pending
 * promises have run, so the request exists by then.
 */
const settle = () => new Promise((done) => setTimeout(done));

function setUp() {
  // An object rather than a plain value, so that a test can change it while a download is under
  // way.
  const session = { isSameUser: true };
  const toaster = { enabled: vi.fn() };
  const env = { urlPdfTool: 'https://pdf/', url_invoice: 'shop/invoice' } as EnvConfig;
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideTexts('en'),
      { provide: ShopsService, useValue: { getShopId: () => 'vendure:ydv2-ostrel' } },
      { provide: EnvService, useValue: { getEnv: () => env } },
      provideNetwork(),
      { provide: TokenStoreService, useValue: { followSession: () => () => session.isSameUser } },
      { provide: AuthService, useValue: { getToken: async () => ({ access_token: 'Bearer mine' }) } },
      { provide: ToasterService, useValue: toaster },
    ],
  });
  const opened: Blob[] = [];
  // Returning a window means that the new tab was granted, so the service doesn't fall back to
  // saving the file through a link.
  vi.spyOn(window, 'open').mockReturnValue(window);
  // `push` returns the new length, so the first file gets the address "blob:1".
  URL.createObjectURL = (blob) => `blob:${opened.push(blob as Blob)}`;
  const told = () => toaster.enabled.mock.calls.map(([{ content }]) => content as string);
  return { invoices: TestBed.inject(InvoicesService), http: TestBed.inject(HttpTestingController), session, opened, told };
}

const PRINTED = 'https://pdf/shop/invoice?orderId=7&shopId=vendure:ydv2-ostrel&languageCode=en';

// An address of the invoice's own is used unchanged, with its query. Without one, whether `pdf` or
// the whole invoice is null, the address is built from the order's id, shop and language.
it.each([
  [{ pdf: 'https://shop/1.pdf?key=a' }, 'https://shop/1.pdf?key=a'],
  [{ pdf: null }, PRINTED],
  [null, PRINTED],
])('downloads the invoice %j with the passenger’s token, and opens it as a PDF', async (invoice, address) => {
  const { invoices, http, opened, told } = setUp();
  const download = invoices.download({ id: '7', invoice });
  await settle();
  const answer = http.expectOne(address);
  expect(answer.request.headers.get('Authorization')).toBe('Bearer mine');
  // The wrong content type is deliberate: the file must be opened as a PDF whatever the server
  // calls it.
  answer.flush(new ArrayBuffer(8), { headers: { 'content-type': 'text/html' } });
  await download;
  expect([opened.map(({ type }) => type), told()]).toEqual([['application/pdf'], []]);
});

it('shows a failure if there is no invoice, and sends no token to an unencrypted address', async () => {
  const { invoices, http, opened, told } = setUp();
  // The service logs each failure, which would otherwise clutter the output of the tests.
  vi.spyOn(console, 'error').mockReturnValue();
  const missing = invoices.download({ id: '7' });
  await settle();
  http.expectOne(PRINTED).flush(new ArrayBuffer(0), { status: 404, statusText: 'None' });
  await missing;
  // Needs no `settle`, since the address is refused before the token is fetched or a request is
  // sent.
  await invoices.download({ id: '7', invoice: { pdf: 'http://shop/1.pdf' } });
  // The first request has already been matched and answered, so any request found here would come
  // from the unencrypted address.
  http.expectNone(() => true);
  // One message for each of the two failures, and no file opened.
  expect([opened, told()]).toEqual([[], Array(2).fill('The invoice could not be downloaded')]);
});

it('drops an invoice that arrives after the passenger has signed out', async () => {
  const { invoices, http, session, opened, told } = setUp();
  const download = invoices.download({ id: '7' });
  await settle();
  // Changed between request and answer, because the service asks about the session only once the
  // file has arrived.
  session.isSameUser = false;
  http.expectOne(PRINTED).flush(new ArrayBuffer(8));
  await download;
  // No message either: for whoever uses the app now, nothing has failed.
  expect([opened, told()]).toEqual([[], []]);
});
