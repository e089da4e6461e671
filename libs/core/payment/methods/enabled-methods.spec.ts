import { findEnabledMethods } from './enabled-methods';

const item = (code: string, type: string | null = null) => ({ id: code, code, enabled: true, customFields: { type } });

it.each([
  ['any provider of cards is "CB"', undefined, [item('stripe', 'CB'), item('mercanet', 'CB'), item('wallet')], ['CB', 'wallet']],
  ['what pays past the cart is no choice', undefined, [item('post-payment'), item('free-order')], []],
  ["the phone's own wallet stays one", 'ios', [item('apple-pay', 'CB'), item('google-pay')], ['apple-pay', 'google-pay']],
  ['that of another phone may be a card', 'android', [item('apple-pay', 'CB'), item('google-pay', 'CB')], ['CB', 'google-pay']],
])('%s', (_, platform, items, keys) => expect(findEnabledMethods(items, platform)).toEqual(keys));
