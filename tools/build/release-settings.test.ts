/*
 * Checks which settings a release accepts, along with the form, the encryption of the stamp's
 * phrase and the security policy that depend on them. The basis is a set of settings without
 * faults, made from those of a local start. Each row of the table changes one thing in it and
 * names the fault that `findFaults` must report, or null if there must be none. The tests after
 * the table reuse the same basis.
 */
import assert from 'node:assert/strict';
import { generateKeyPairSync } from 'node:crypto';
import { test } from 'node:test';
import { localSettings } from '../../backend/local-settings.ts';
import { decipher, encipher, fromBase64 } from '../../libs/core/foundation/encryption/envelope.ts';
import { seal } from './encryption.ts';
import { findFaults } from './release-settings.ts';
import { findMismatches, parseForm, printForm } from './settings-form.ts';
import { securityPolicy } from './security-policy.ts';

/** Settings as filled in for a release: all addresses are encrypted, and no key is the example's. */
const form = JSON.stringify(localSettings('https://api.ostrel.example'));
/**
 * Replaces each text that isn't empty and whose name looks like a key, so `passphrase` becomes
 * "own passphrase". Empty texts stay empty. A group such as `keycloakConfig` also matches by name,
 * but it is no text and is kept, with its own entries changed one by one.
 */
const filled = JSON.parse(form, (name, value: unknown) =>
  typeof value === 'string' && /key|token|secret|pass|^(navitia|azure)$/i.test(name) ? value && `own ${name}` : value,
) as ReturnType<typeof localSettings>;
const { environments, shared } = filled;
/**
 * The unchanged values of a local start, to check that a release refuses them.
 */
const standIn = (edition: string) => localSettings('http://localhost', edition).shared;
/**
 * Replaces only whole entries of `shared`. A case that changes one value within a group must
 * spread the rest of the group itself, or further settings would be missing.
 */
const inAll = (change: object) => ({ shared: { ...shared, ...change } });
/**
 * `preprod` then contains nothing but the change, while the other environments stay as they are.
 */
const inOne = (change: object) => ({ environments: { ...environments, preprod: change } });
/**
 * A real pair, so that the cases can give the private key where the public one belongs, which must
 * be refused.
 */
const { publicKey, privateKey } = generateKeyPairSync('rsa', {
  modulusLength: 2048,
  publicKeyEncoding: { type: 'spki', format: 'pem' },
  privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
});
/**
 * Removes the BEGIN and END lines, which leaves the bare base64 text. Without them, no label tells
 * a public key from a private one.
 */
const withoutFrame = (key: string) => key.replace(/-----.+-----/g, '');
const signedBy = (liveUpdateKey: string) => ({ liveUpdateAppId: 'plume', liveUpdateKey });
const password = Buffer.from('own password');
/**
 * Encrypted with the bytes of the password, while the settings contain that password in base64.
 * The case with `btoa('other')` therefore fails to open it.
 */
const envelope = encipher('A bird waits for the tram.', password);

// A pattern starts with the path of the setting, such as `shared.url_invoice`, so a fault reported
// for another setting doesn't pass.
for (const [what, change, fault] of [
  ['everything filled in', {}, null],
  ['signed live updates', signedBy(publicKey), null],
  ['signed live updates with the bare key', signedBy(withoutFrame(publicKey)), null],
  ['live updates with the key that signs them', signedBy(privateKey), /^liveUpdateKey /],
  ['live updates with the bare private key', signedBy(withoutFrame(privateKey)), /^liveUpdateKey /],
  ['unsigned live updates', { liveUpdateAppId: 'plume' }, /^liveUpdateKey /],
  ['an unencrypted address', { updateHost: 'http://updates.example' }, /^updateHost /],
  ['an address of this machine', inAll({ url_invoice: 'localhost:4300/invoice' }), /^shared\.url_invoice /],
  ['an address without "https://"', inOne({ url_upload: 'api.example' }), /^environments\.preprod\.url_upload /],
  ['"https://" where the app adds it', inAll({ url_invoice: 'https://api.example' }), /^shared\.url_invoice /],
  ['a folder address without a "/" at its end', inAll({ url_cdn_azure: 'https://cdn.example/app' }), /^shared\.url_cdn_azure /],
  ['an empty address', inAll({ url_api_graphql: '' }), /^shared\.url_api_graphql /],
  ["the card provider's secret key", inAll({ stripe_token: 'sk_live_1' }), /^shared\.stripe_token /],
  ['a restricted card key in one environment', inOne({ stripe_token: 'rk_live_1' }), /^environments\.preprod\.stripe_token /],
  ["the map's secret token", inAll({ mapboxgl_token: 'sk.1' }), /^shared\.mapboxgl_token /],
  [
    'the public keys of card provider, map and error reports',
    inAll({ stripe_token: 'pk_live_1', mapboxgl_token: 'pk.1', urlSentry: 'https://1@errors.example/2' }),
    null,
  ],
  ['a secret in the address for error reports', inAll({ urlSentry: 'https://1:2@errors.example/3' }), /^shared\.urlSentry /],
  [
    `"/auth" at the end of the identity server's address`,
    inAll({ keycloakConfig: { ...shared.keycloakConfig, url: 'https://id.example/auth' } }),
    /^shared\.keycloakConfig\.url /,
  ],
  ['no link to the terms of sale', inAll({ legalsUrls: { ...shared.legalsUrls, cgv: undefined } }), /^shared\.legalsUrls\.cgv /],
  ['no card script', { cardScript: '' }, null],
  [
    "the form's map key in one environment",
    inOne({ mapboxgl_token: standIn('ostrel').mapboxgl_token }),
    /^environments\.preprod\.mapboxgl_token /,
  ],
  [
    "the other edition's client secret",
    { encryption: { password: standIn('full').keycloakConfig.credentials.secret, passphrase: 'A bird' } },
    /^encryption\.password /,
  ],
  ['a misspelt setting', { updatehost: '' }, /^updatehost /],
  ['a misspelt setting in a group', inAll({ communityConfig: { url: '', url_community: '' } }), /^shared\.communityConfig\.url /],
  ['a switch written as a text', inAll({ knowsRequestIds: 'false' }), /^shared\.knowsRequestIds /],
  ['a missing setting', { weatherHost: undefined }, /^weatherHost /],
  ['a setting that is missing in some environments', inAll({ keycloakConfig: undefined }), /^shared\.keycloakConfig .* bleu/],
  ['no phrase for the stamp', { encryption: { password: 'own', passphrase: '' } }, /^encryption\.passphrase /],
  ['a phrase that is encrypted already', { encryption: { password: password.toString('base64'), passphrase: envelope } }, null],
  [
    'a phrase with another password',
    { encryption: { password: btoa('other'), passphrase: envelope } },
    /^encryption\.passphrase /,
  ],
] as const)
  test(`${fault ? 'refuses' : 'accepts'} settings with ${what}`, () => {
    // The detour through JSON drops entries that are undefined, so `weatherHost: undefined` is
    // really missing, as it would be in a file. The cases for missing settings depend on that.
    const faults = findFaults(JSON.parse(JSON.stringify({ ...filled, ...change })), 'ostrel');
    // Exactly one fault, so a change must not set off a second check. If the number is wrong, the
    // message shows the faults that were found.
    assert.equal(faults.length, fault ? 1 : 0, faults.join());
    if (fault) assert.match(faults[0] ?? '', fault);
  });

test('the printed settings form has every setting that the app needs, and can be read with its comments', () => {
  // Both editions are checked, since the form is printed for a given edition.
  for (const edition of ['ostrel', 'full']) assert.deepEqual(findMismatches(parseForm(printForm(edition))), []);
});

test('the stamp’s phrase is encrypted differently each time, and the app can decrypt it', () => {
  const [first, second] = [seal(filled.encryption), seal(filled.encryption)];
  // `seal` stores the password in base64, so it has to be decoded before it can open the phrase.
  assert.equal(decipher(first.passphrase, fromBase64(first.password)), 'own passphrase');
  assert.notEqual(first.passphrase, second.passphrase);
  // An encrypted phrase starts with "eyJ", by which `seal` knows it and returns the settings as
  // they are. Sealing twice thus doesn't encrypt twice.
  assert.deepEqual(seal(first), first);
});

test('the security policy allows scripts only from the app and the card provider', () => {
  // Cuts out the one directive up to the next semicolon, so changes to other parts of the policy
  // don't affect this test.
  const scripts = (cardScript: string) => /script-src [^;]*/.exec(securityPolicy({ ...filled, cardScript }))?.[0];
  assert.equal(scripts(''), "script-src 'self' https://js.stripe.com");
  // Only the origin of the script's address gets into the policy, without the path.
  assert.equal(scripts('https://cards.example/v3/script.js'), "script-src 'self' https://cards.example");
});
