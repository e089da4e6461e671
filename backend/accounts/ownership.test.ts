/*
 * Deletes seeded accounts from a fresh state and checks that their ids remain just in the
 * collections that other people still read.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { inspect } from 'node:util';
import { seedState } from '../state.ts';
import { deleteAccount } from './ownership.ts';

const DELETED: [id: string, staysIn: string[]][] = [
  ['in-debt', ['orders', 'debts']],
  ['complete', ['orders', 'tickets', 'transfers']],
  ['subscribed', ['orders', 'tickets', 'transfers']],
];

for (const [id, staysIn] of DELETED) {
  test(`the deleted account "${id}" is named only in records that others can still read`, () => {
    const state = seedState();
    const othersBefore = state.accounts.length - 1;
    deleteAccount(state, { id });
    const traces = Object.entries(state).filter(([, records]) =>
      inspect(records, { depth: 12, maxArrayLength: null }).includes(`'${id}'`),
    );
    assert.deepEqual(
      traces.map(([name]) => name),
      staysIn,
    );
    assert.equal(state.accounts.length, othersBefore);
  });
}
