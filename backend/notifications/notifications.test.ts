/*
 * Checks the seed messages through the functions that the resolvers use, so that each state the
 * app can show has examples and lines are found by name, code and "*".
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { findMessages, toNotification } from './messages.ts';

test('the seed messages are of every type and state, and their first page has only one type', () => {
  // The clock is fixed because toNotification counts its dates from the start of this day.
  const now = Date.parse('2026-03-18T17:42:00+01:00');
  const messages = findMessages({ draft: false }).map((message) => toNotification(message, '', now));
  assert.equal(messages.length, 60);
  assert.deepEqual(new Set(messages.slice(0, 25).map(({ type }) => type)), new Set(['INFORMATION']));
  // A missing date parses to NaN, and comparisons with NaN are false. So a message without an end
  // counts as shown, but one without a start doesn't.
  const isShown = ({ displayStart, displayEnd }: (typeof messages)[number]) =>
    Date.parse(displayStart ?? '') < now && !(Date.parse(displayEnd ?? '') <= now);
  const kinds = {
    notYetShown: messages.filter(({ displayStart }) => Date.parse(displayStart ?? '') > now),
    shownNoMore: messages.filter(({ displayEnd }) => Date.parse(displayEnd ?? '') < now),
    toCome: messages.filter((message) => isShown(message) && Date.parse(message.start ?? '') > now),
    activities: messages.filter((message) => isShown(message) && message.type === 'ACTIVITY'),
    withoutEnd: messages.filter(({ displayEnd }) => !displayEnd),
  };
  for (const [kind, found] of Object.entries(kinds)) assert.ok(found.length > 1, kind);
});

test('the messages of a line are found by its name or code, and with "*" also those for all lines', () => {
  const titles = (lines: string[]) => findMessages({ lines }).map(({ en: [title] }) => title);
  // Titles come in stored order, whatever the order of the lines asked for.
  assert.deepEqual(titles(['Ligne C3', '*']), ['Strike: one tram and one bus in three', 'Line C3: up to 10 minutes late']);
  assert.deepEqual(titles(['C3']), ['Line C3: up to 10 minutes late']);
});
