/*
 * Command-line tool that writes, searches, removes and checks the app's JSON texts. The arguments
 * are parsed once into module-level constants, which the functions below share instead of taking
 * parameters. The dispatch at the end picks one function by the first positional word. Failures
 * travel as thrown errors to the single catch there, which prints the message and makes the
 * process exit with 1.
 */
import { readFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { checkTexts } from './texts/check-texts.ts';
import {
  flatten,
  languages,
  readTree,
  removeText,
  setText,
  textFolders,
  typeset,
  writeTree,
  type Texts,
} from './texts/text-files.ts';

const help = `Texts of the app, in familiar French (fr), formal French (frv) and English (en)

  npm run text -- set KEY --fr "…" [--frv "…"] --en "…"   write one text; frv is fr when not given
  npm run text -- set FILE.json                           write many: { "key": { "fr": "…", "frv": "…", "en": "…" } }
  npm run text -- set - < FILE.json                       the same from standard input
  npm run text -- find WORD                               keys and texts that hold the word
  npm run text -- rm KEY…                                 remove texts or whole groups
  npm run text -- check                                   fail on texts that are used and missing

Texts go to libs/core/assets/i18n; with --module NAME to libs/NAME/assets/i18n, and with --edition NAME, for what an edition says
otherwise, to editions/NAME/assets/i18n.
Write plain spaces: French gets its no-break spaces before ! ? : ; by itself.`;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    fr: { type: 'string' },
    frv: { type: 'string' },
    en: { type: 'string' },
    edition: { type: 'string' },
    module: { type: 'string', default: 'core' },
    help: { type: 'boolean', short: 'h' },
  },
});
const [command, ...names] = positionals;
/**
 * An edition wins over a module: with both options given, --module has no effect here.
 */
const folder = values.edition ? `editions/${values.edition}/assets/i18n` : `libs/${values.module}/assets/i18n`;

type Entry = Partial<Texts>;

/**
 * Brings both input forms to one shape, so that set() needs no cases: a single key with its texts
 * from the options becomes a record with one entry.
 */
function entries(): Record<string, Entry> {
  const [name] = names;
  if (!name) throw new Error('Which key? See --help');
  if (name !== '-' && !name.endsWith('.json')) return { [name]: { fr: values.fr, frv: values.frv, en: values.en } };
  // File descriptor 0 is standard input.
  return JSON.parse(readFileSync(name === '-' ? 0 : name, 'utf8')) as Record<string, Entry>;
}

/**
 * Changes all three trees in memory before writing any, so an entry that throws leaves the files
 * as they were, including for the entries before it.
 */
function set(): void {
  const trees = { fr: readTree(folder, 'fr'), frv: readTree(folder, 'frv'), en: readTree(folder, 'en') };
  const written = Object.entries(entries());
  // The default applies only when frv is undefined; an empty string is kept as the formal text.
  for (const [key, { fr, frv = fr, en }] of written) {
    if (fr === undefined || frv === undefined || en === undefined) throw new Error(`"${key}" needs its text in fr and en`);
    setText(trees.fr, key, typeset(fr));
    setText(trees.frv, key, typeset(frv));
    setText(trees.en, key, en);
  }
  for (const language of languages) writeTree(folder, language, trees[language]);
  console.log(`${written.length} written to ${folder}`);
}

function find(): void {
  const word = names.join(' ').toLowerCase();
  for (const place of textFolders()) {
    // The destructuring relies on the order fr, frv, en in languages.
    const [fr, frv, en] = languages.map((language) => flatten(readTree(place, language)));
    for (const key of new Set([...fr.keys(), ...frv.keys(), ...en.keys()])) {
      const texts = [fr.get(key), frv.get(key), en.get(key)];
      // The key counts as well as the texts. Without a word the search string is empty, so every
      // key matches.
      if (![key, ...texts].some((text) => text?.toLowerCase().includes(word))) continue;
      const shown = texts[0] === texts[1] ? [texts[0], texts[2]] : texts;
      console.log(`${key}  (${place})\n    ${shown.map((text) => JSON.stringify(text)).join('\n    ')}`);
    }
  }
}

function remove(): void {
  for (const language of languages) {
    const tree = readTree(folder, language);
    for (const name of names) if (!removeText(tree, name)) console.log(`"${name}" is not in ${folder}/${language}.json`);
    writeTree(folder, language, tree);
  }
}

function check(): void {
  const faults = checkTexts();
  if (faults.length) throw new Error(faults.join('\n'));
  console.log('Every text is there in every language');
}

try {
  if (values.help || !command) console.log(help);
  else if (command === 'set') set();
  else if (command === 'find') find();
  else if (command === 'rm') remove();
  else if (command === 'check') check();
  else throw new Error(`There is no command "${command}". See --help`);
} catch (error) {
  console.error((error as Error).message);
  // Setting exitCode instead of calling process.exit() lets pending output finish.
  process.exitCode = 1;
}
