import { isOpenable } from './outside-link';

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
])('%j can be opened: %s', (address, opens) => expect(isOpenable(address)).toBe(opens));
