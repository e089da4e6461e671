/*
 * Checks error reports from the label of the environment to the bodies that leave the app. The
 * first tests call the label and cleaning functions directly. The last one runs the real library
 * against a replaced `fetch`, with the services getting the still pending promise through
 * `ERROR_REPORTS`, and searches the collected bodies for what must and must not be there.
 */
import { TestBed } from '@angular/core/testing';
import { close } from '@sentry/capacitor';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import type { Settings } from '@core/foundation/environment/settings';
import { cleanReport } from './clean-report';
import { readEnvironmentLabel, startErrorReports } from './error-reports';
import { ERROR_REPORTS } from './error-reports.token';
import { ReportingErrorHandler } from './reporting-error-handler.service';
import { SentryService } from './sentry.service';

it.each([
  ['https://auth.preprod.example.org/auth', 'preprod'],
  ['https://auth.example.org', 'production'],
  ['http://auth.preprod.example.org', 'production'],
  ['https://auth.preprod.example.org.evil.net', 'production'],
  ['', 'production'],
])('labels error reports from %s with "%s"', (url, label) => expect(readEnvironmentLabel(url, 'example.org')).toBe(label));

const JWT = 'eyJhbGciOi.eyJzdWIiOi.c2ln_-';

// A question mark is cut off only after a slash in the same word, so "Where to? Home/work (2)"
// survives whole. The two extra fields must vanish because of their names, whatever they hold.
it.each([
  ['https://x.org/weather?lat=1&appid=k3y', 'https://x.org/weather'],
  ['GET https://x.org/a#access_token=1 failed: 0 Unknown Error', 'GET https://x.org/a failed: 0 Unknown Error'],
  ['/mail-verif?code=012345', '/mail-verif'],
  [`sent "${JWT}" twice`, 'sent "[token]" twice'],
  ['Authorization: Bearer abc.d-e', 'Authorization: [token]'],
  ['Where to? Home/work (2)', 'Where to? Home/work (2)'],
])('removes secrets from error reports: "%s" becomes "%s"', (text, cleaned) =>
  expect(cleanReport({ a: [{ text }], refresh_token: 'opaque', 'http.query': '?k' })).toEqual({ a: [{ text: cleaned }] }),
);

it('cleans a long error report within a second', () => {
  const start = performance.now();
  cleanReport(['/'.repeat(100_000), 'eyJ-'.repeat(25_000)]);
  expect(performance.now() - start).toBeLessThan(1000); // an expression that starts again at each letter takes 40 seconds
});

const env = {
  sentryEnabled: true,
  urlSentry: 'https://public@errors.example.org/1',
  networkID: 'ydv2-ostrel',
  version: 'production-1.2.3',
  keycloakConfig: { url: '' },
} as EnvConfig;

// Both switches have to be on; each call turns off a different one.
it('loads and sends nothing where error reports are switched off', async () => {
  expect(await startErrorReports({ errorReports: false } as Settings, env)).toBeNull();
  expect(await startErrorReports({ errorReports: true } as Settings, { ...env, sentryEnabled: false })).toBeNull();
});

it('sends errors that came before the library was loaded, with the user and earlier events, but without secrets', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
  const sent: string[] = [];
  // Stands in for the network and keeps each body. It is in place before the library starts, so
  // that nothing is really sent.
  vi.stubGlobal('fetch', (_: string, { body }: { body: string }) => {
    sent.push(body);
    return Promise.resolve(new Response());
  });
  // Deliberately not awaited: the calls below have to come while the library is still loading.
  const reports = startErrorReports({ errorReports: true, platformDomain: 'example.org' } as Settings, env);
  TestBed.configureTestingModule({ providers: [{ provide: ERROR_REPORTS, useValue: reports }] });

  // Callbacks of one promise run in the order they were added, so the user is set before the error
  // and the events are captured.
  TestBed.inject(SentryService).setUser();
  TestBed.inject(ReportingErrorHandler).handleError(new Error('GET https://x.org/map?key=s3cret'));
  TestBed.inject(SentryService).sendEvent('Picture capture fail', { message: 'ADD_PICTURE', url: '/a?key=s3cret' });
  // Same text as the event before, which the library would drop without the fingerprint that
  // `sendEvent` adds.
  TestBed.inject(SentryService).sendEvent('Picture capture fail', { message: 'AGAIN' });
  await vi.waitFor(() => expect(sent.join()).toContain('ADD_PICTURE'));
  await vi.waitFor(() => expect(sent.join()).toContain('AGAIN'));
  const all = sent.join();
  expect(all).toContain('GET https://x.org/map');
  expect(all).toContain('"release":"ydv2-ostrel@production-1.2.3"');
  expect(all).toContain('"username":"anonymous"');
  expect(all).not.toContain('s3cret');
  // Shut the library down while `fetch` is still replaced, so that no late report reaches the real
  // one.
  await close();
  vi.unstubAllGlobals();
});
