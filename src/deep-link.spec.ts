/*
 * Pins down how a link is taken apart: what stands between "://" and "?" is split at the slashes,
 * and text without "://" gives null.
 */
import { isPaymentReturn, readDeepLink } from './deep-link';

it.each([
  ['plume://home', { commands: ['home'] }],
  ['plume://schedules/Line?from=mail', { commands: ['schedules', 'Line'] }],
  ['plume://', { commands: [] }],
  ['home', null],
  ['', null],
])('reads the link %s as %j', (url, target) => expect(readDeepLink(url)).toEqual(target));

// The name counts only as the path; behind the "?" it is ignored.
it.each([
  ['plume://external-payments-success?serviceId=vendure:ydv2-ostrel', true],
  ['plume://external-payments-error?state=3&serviceId=a%3Ab&x=1', true],
  ['plume://home?external-payments-success', false],
])('recognises the return from a payment page: %s, %s', (url, isReturn) => expect(isPaymentReturn(url)).toBe(isReturn));
