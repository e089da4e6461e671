import assert from 'node:assert/strict';
import { test } from 'node:test';
import { localSettings } from '../../backend/local-settings.ts';
import { findFaults } from './release-settings.ts';
import { securityPolicy } from './security-policy.ts';

/** A form that somebody has filled in: every address is encrypted, every key their own. */
const form = JSON.stringify(localSettings('https://api.ostrel.example'));
const filled = JSON.parse(form, (name, value: unknown) =>
  typeof value === 'string' && /key|token|secret|pass|navitia$|azure$/i.test(name) ? value && `own ${name}` : value,
) as ReturnType<typeof localSettings>;
const { environments, shared } = filled;
const standIn = (edition: string) => localSettings('http://localhost', edition).shared;

for (const [what, change, fault] of [
  ['a whole form', {}, null],
  ['signed live updates', { liveUpdateAppId: 'plume', liveUpdateKey: 'public' }, null],
  ['unsigned live updates', { liveUpdateAppId: 'plume' }, /^liveUpdateKey /],
  ['an unencrypted address', { updateHost: 'http://updates.example' }, /^updateHost /],
  ['an address of this machine', { shared: { ...shared, url_invoice: 'localhost:4300/invoice' } }, /^shared\.url_invoice /],
  [
    "the form's map key in one environment",
    { environments: { ...environments, preprod: { mapboxgl_token: standIn('ostrel').mapboxgl_token } } },
    /^environments\.preprod\.mapboxgl_token /,
  ],
  [
    "the other edition's client secret",
    { encryption: { password: standIn('full').keycloakConfig.credentials.secret } },
    /^encryption\.password /,
  ],
  ['a misspelt name', { updatehost: '' }, /^updatehost /],
  ['a missing one', { weatherHost: undefined }, /^weatherHost /],
] as const)
  test(`${what}: ${fault ? 'no release' : 'a release'}`, () => {
    const faults = findFaults(JSON.parse(JSON.stringify({ ...filled, ...change })) as Record<string, unknown>);
    assert.equal(faults.length, fault ? 1 : 0, faults.join());
    if (fault) assert.match(faults[0] ?? '', fault);
  });

test('scripts come from the app and from the card provider alone', () => {
  const scripts = (cardScript: string) => /script-src [^;]*/.exec(securityPolicy({ ...filled, cardScript }))?.[0];
  assert.equal(scripts(''), "script-src 'self' https://js.stripe.com");
  assert.equal(scripts('https://cards.example/v3/script.js'), "script-src 'self' https://cards.example");
});
