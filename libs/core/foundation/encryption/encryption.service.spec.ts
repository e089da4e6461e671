/*
 * Runs the service on real ciphers, with only the settings replaced. The tests cover the round
 * trip, the fallback for the iterations and a wrong password.
 */
import { TestBed } from '@angular/core/testing';
import type { Settings } from '@core/foundation/environment/settings';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { EncryptionService } from './encryption.service';

const withPassword = (password: string) => {
  // Providers can't change once something is injected, and one test needs two passwords.
  TestBed.resetTestingModule();
  const settings = { encryption: { password: btoa(password) } } as Settings;
  TestBed.configureTestingModule({ providers: [{ provide: SETTINGS, useValue: settings }] });
  return TestBed.inject(EncryptionService);
};

it('decrypts what it has encrypted, and encrypts the same text differently each time', () => {
  const service = withPassword("the edition's own");
  // Decrypting gives text, never the former type: 12 comes back as '12', an object as its JSON.
  for (const [value, text] of [
    ['Été à Ostrel', 'Été à Ostrel'],
    [12, '12'],
    [{ a: 1 }, '{"a":1}'],
  ]) {
    expect(service.decrypt(service.encrypt(value))).toBe(text);
  }
  expect(service.encrypt('abc')).not.toBe(service.encrypt('abc'));
});

it('decrypts a text without a number of iterations by the default one', () => {
  const service = withPassword('password');
  const envelope = JSON.parse(atob(service.encrypt('abc')));
  // 0 selects the default count, the one `encrypt` has used, so the derived key is the same.
  expect(service.decrypt(btoa(JSON.stringify({ ...envelope, iterations: 0 })))).toBe('abc');
});

it('can’t decrypt a text with another password', () => {
  const envelope = withPassword('password').encrypt('a text long enough to come out as rubbish');
  const other = withPassword('wrong');
  const read = () => other.decrypt(envelope);
  // A wrong key nearly always breaks the padding, or else gives bytes that the strict UTF-8
  // decoder refuses.
  expect(read).toThrow();
});
