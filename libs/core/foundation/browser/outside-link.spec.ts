/*
 * Checks both link tests against tables of addresses, one test per row.
 */
import { isEncrypted, isOpenable } from './outside-link';

// Upper case, a leading blank, a line break or a control character must not hide a refused scheme.
it.each([
  ['https://example.org/cgu', true],
  ['tel:+33612345678', true],
  ['geo:48.1,-1.6', true],
  ['javascript:alert(1)', false],
  [' JavaScript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['\u0001data:text/html,hi', false],
  ['file:///etc/hosts', false],
  ['blob:https://example.org/1', false],
  ['', false],
])('allows the link %j to be opened: %s', (address, opens) => expect(isOpenable(address)).toBe(opens));

it.each([
  ['https://example.org/invoices/1.pdf', true],
  ['http://localhost:4300/invoices/1.pdf', true],
  ['http://example.org/invoices/1.pdf', false],
  ['http://localhost.example.org/', false],
  ['http://localhost:80@example.org/', false],
  ['/invoices/1.pdf', false],
  ['javascript:alert(1)', false],
  ['', false],
])('takes requests to %j for encrypted: %s', (address, encrypted) => expect(isEncrypted(address)).toBe(encrypted));
