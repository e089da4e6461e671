import type { Mock } from 'vitest';
import { TestBed } from '@angular/core/testing';
import { EnrollmentFetchService } from '@core/api/enrollment/enrollment-fetch.service';
import type { SharedComponentConfig } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { Cb2dWeb } from './cb2d-web';
import { Cb2dService } from './cb2d.service';

const OK = { statusCode: 'OK', bitmap: 'picture' };
const register = vi.fn<() => Promise<object>>();

// The flag in local storage would otherwise outlive a test, and the next one would start with an
// enrolled phone.
beforeEach(() => {
  localStorage.clear();
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  // By default the operator accepts the key: an enrolment object is present, even though it is
  // empty.
  register.mockReset().mockResolvedValue({ data: { enrollment: { enrollment: {} } } });
  TestBed.configureTestingModule({ providers: [{ provide: EnrollmentFetchService, useValue: { enroll: register } }] });
});
afterEach(() => vi.restoreAllMocks());

/**
 * Registers a module that names the scheme before the service is first injected. A test that skips
 * this has no scheme.
 */
const start = () => {
  const module = { serviceId: 'covoit', CB2DService: 'wordline' } as SharedComponentConfig;
  TestBed.inject(SharedComponentService).addSharedComponentConfig(module);
  return TestBed.inject(Cb2dService);
};

it('enrols the phone once when several barcodes are refused at the same time', async () => {
  const barcodes = start();
  // Spied on the prototype, because the plugin creates its instance itself when it is first used.
  // The cast allows answers with fewer fields than the real method returns.
  const draw = vi.spyOn(Cb2dWeb.prototype, 'generate') as unknown as Mock;
  draw.mockResolvedValueOnce({ statusCode: 'NOT_ENROLLED' }).mockResolvedValueOnce({ statusCode: 'DYN_KEY_EXPIRED' });
  draw.mockResolvedValue(OK);
  const ask = () => barcodes.generateQRCodeWithEnrollRetry('ticket', 'aubrane:covoit');
  expect(await Promise.all([ask(), ask()])).toEqual([OK, OK]);
  // Two refused drawings and two after the enrolment.
  expect(draw).toHaveBeenCalledTimes(4);
  expect(draw).toHaveBeenCalledWith({ appId: 'com.quenvo.web', staticData: 'ticket' });
  // The second request finds the phone enrolled when its turn comes, so the operator hears of one
  // key. The patterns check the lengths of the sample device's values.
  expect(register).toHaveBeenCalledExactlyOnceWith({
    ...{ service: 'aubrane:covoit', deviceId: expect.stringMatching(/^.{36}$/), deviceKey: expect.stringMatching(/^.{124}$/) },
    ...{ signature: expect.stringMatching(/^.{96}$/), deviceKeyExpiration: '2099-12-31T00:00:00.000Z' },
  });
});

it.each([
  [
    'Server respond with errors [{"message":"no"}]',
    () => Promise.reject(Object.assign(new Error(), { errors: [{ message: 'no' }] })),
  ],
  ['Server respond with errors TypeError: lost', () => Promise.reject(new TypeError('lost'))],
  ['Back respond with errors', () => Promise.resolve({ data: { enrollment: null } })],
])('deletes the phone’s key if the operator refuses it: %s', async (message, answer) => {
  const barcodes = start();
  register.mockImplementation(answer);
  expect(await barcodes.enroll('aubrane:covoit')).toEqual([{ error: 'UNKNOWN_ERROR', message: `[CB2D Wordline] ${message}` }]);
  // The key is dropped without the caller waiting for it, so the state has to be polled.
  await vi.waitFor(async () => expect(await barcodes.getState()).toEqual(['NOT_INITIALIZED']));
});

it('reports why the phone gets no key, and sends no request to the operator', async () => {
  const refusal = { statusCode: 'KO', errorLabel: 'ROOTED', errorDescription: 'unsafe phone' };
  // A code other than "OK" ends the enrolment before the operator is asked.
  vi.spyOn(Cb2dWeb.prototype, 'enroll').mockResolvedValue(refusal);
  const message = '[CB2D Wordline] Internal enrollment fail. [ROOTED] unsafe phone';
  expect(await start().enroll('aubrane:covoit')).toEqual([{ error: 'UNKNOWN_ERROR', message }]);
  expect(register).not.toHaveBeenCalled();
});

it('refuses barcodes if no module needs them', async () => {
  const barcodes = TestBed.inject(Cb2dService);
  expect(barcodes.checkServiceStatus()).toBe(false);
  // Here the promise rejects, whereas a scheme's own failure arrives as a value in the resolved
  // list.
  await expect(barcodes.enroll('aubrane:covoit')).rejects.toMatchObject({ error: 'SERVICE_NOT_ENABLED' });
});
