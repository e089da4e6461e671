/*
 * Checks which codes are offered: cards merge into one "CB", unsuitable methods drop out, and a
 * phone's own wallet keeps its code.
 */
import { findEnabledMethods } from './enabled-methods';

/**
 * Without a type, an item isn't a card and keeps its code.
 */
const item = (code: string, type: string | null = null) => ({ id: code, code, enabled: true, customFields: { type } });

it.each([
  ['offers "CB" for card providers', undefined, [item('stripe', 'CB'), item('mercanet', 'CB'), item('wallet')], ['CB', 'wallet']],
  ['leaves out methods that can’t pay a cart', undefined, [item('post-payment'), item('free-order')], []],
  ["offers the phone's own wallet by itself", 'ios', [item('apple-pay', 'CB'), item('google-pay')], ['apple-pay', 'google-pay']],
  ['uses another phone’s wallet as a card', 'android', [item('apple-pay', 'CB'), item('google-pay', 'CB')], ['CB', 'google-pay']],
])('%s', (_, platform, items, keys) => expect(findEnabledMethods(items, platform)).toEqual(keys));
