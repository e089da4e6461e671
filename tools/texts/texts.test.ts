/*
 * Tests the key checks, the editing of trees and the French spacing on small values in memory, so
 * no text or source file is read. The expected sentences are compared literally in places, so
 * rewording a message can fail a test.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { compareLanguages, findMissing, type Dictionary } from './check-texts.ts';
import { removeText, setText, typeset, type Tree } from './text-files.ts';

const dictionary = (texts: Record<string, string>): Dictionary => new Map(Object.entries(texts));

test('a text key that the code uses is reported if the text is missing, and a configuration name isn’t', () => {
  const known = dictionary({ 'home.title': 'Accueil', 'widget.ticketsName': 'Billets' });
  const used = (key: string, certain = false) => ({ key, certain, file: 'home.page.html' });
  // Each call checks one key alone, so any fault in the result belongs to it. A case without a
  // third member passes undefined, which makes certain false.
  const missing = (key: string, certain?: boolean) =>
    findMissing([used(key, certain)], new Set(['home.widgets']), [['fr', known]]).length > 0;
  const cases: [string, boolean, boolean?][] = [
    ['home.title', false],
    ['home.titel', true],
    ['home.widgets', false], // a name of the configuration
    ['index.html', false], // not a known group of texts
    ['index.html', true, true], // passed to the translation, so certainly a key
    ['widget.*Name', false],
    ['widget.*Text', true],
  ];
  for (const [key, isMissing, certain] of cases) assert.equal(missing(key, certain), isMissing, key);
});

test('a text that is missing in one language, or fills in other values, is reported', () => {
  const faults = compareLanguages([
    ['fr', dictionary({ a: 'Bonjour {{name}}', b: 'oui', c: '{{ n }} sur {{n}}' })],
    ['en', dictionary({ a: 'Hello {{nom}}', c: '{{n}}' })],
  ]);
  // Faults follow the order in which keys first appear, French first. Key "c" passes because
  // spaces and repeats inside the placeholders don't count.
  assert.deepEqual(faults, ['"a" does not fill in the same values in every language', '"b" is missing in en']);
});

test('a text key can’t be a text and a group at the same time', () => {
  const tree: Tree = {};
  setText(tree, 'a.b', 'text');
  assert.throws(() => setText(tree, 'a', 'text'), /group/);
  assert.throws(() => setText(tree, 'a.b.c', 'text'), /"a\.b" is a text/);
  assert.equal(removeText(tree, 'a.b'), true);
  // Removing the only text also removes its group "a", and the two refused calls left nothing
  // behind.
  assert.deepEqual(tree, {});
});

test('French texts get no-break spaces, but not in markup and addresses', () => {
  assert.equal(typeset('« Prêt ? » : oui !'), '«\u00a0Prêt\u00a0?\u00a0»\u00a0: oui\u00a0!');
  // Only existing spaces are replaced, so a colon or question mark with none before it stays as it
  // is.
  assert.equal(typeset('<b style="color:red">https://a.b?c</b>'), '<b style="color:red">https://a.b?c</b>');
});
