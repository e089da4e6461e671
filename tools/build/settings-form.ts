/*
 * Takes the rules for the settings from the app's own TypeScript types, by asking the TypeScript
 * compiler about them at run time. The types are loaded once, on import; printing and checking
 * then walk down a value and its type side by side, one property at a time. A printed form has
 * comments between its settings, so its text has to go through parseForm before the result can be
 * checked.
 */
import { join } from 'node:path';
import ts from 'typescript';
import { exampleSettings } from '../../backend/local-settings.ts';
import { root } from '../run/programs.ts';

const folder = join(root, 'libs/core/foundation/environment');

/** Reads the app's own types of the settings, which have each name, type and explanation. */
const program = ts.createProgram([join(folder, 'settings.ts')], {
  strict: true,
  target: ts.ScriptTarget.ES2022,
  module: ts.ModuleKind.Preserve,
  types: [],
});
const checker = program.getTypeChecker();

/**
 * Runs while this module is imported, so a type that was renamed or moved stops the importing
 * program at once.
 */
function typeCalled(name: string, file: string): ts.Type {
  const source = program.getSourceFile(join(folder, file));
  const module = source && checker.getSymbolAtLocation(source);
  const found = module && checker.getExportsOfModule(module).find((one) => one.name === name);
  if (!found) throw new Error(`${file} has no type "${name}": settings-form.ts needs its new place`);
  return checker.getDeclaredTypeOfSymbol(found);
}

const settingsType = typeCalled('Settings', 'settings.ts');
const environmentType = typeCalled('EnvConfig', 'env-config.ts');

const isGroup = (value: unknown): value is object => typeof value === 'object' && value !== null;
const isRequired = (property?: ts.Symbol): boolean => !!property && !(property.flags & ts.SymbolFlags.Optional);
/**
 * Takes undefined and null out of the type. An optional group would otherwise be a union, and
 * findMismatches only descends into objects and intersections.
 */
const typeOf = (property: ts.Symbol): ts.Type => checker.getNonNullableType(checker.getTypeOfSymbol(property));

/** Prints the settings of a local start, each with its explanation as a comment. */
export const printForm = (edition: string): string => print(exampleSettings('http://localhost:4300', edition), settingsType);

/**
 * A name that the type doesn't know is printed without a comment. Line breaks in an explanation
 * become spaces, since parseForm removes comments line by line.
 */
function print(value: unknown, type?: ts.Type, indent = ''): string {
  if (!isGroup(value)) return JSON.stringify(value);
  const lines = Object.entries(value).map(([name, own]) => {
    const property = type?.getProperty(name);
    const comment = ts.displayPartsToString(property?.getDocumentationComment(checker)).replace(/\s+/g, ' ');
    const explained = comment && `${indent}  // ${comment}\n`;
    return `${explained}${indent}  "${name}": ${print(own, property && typeOf(property), `${indent}  `)}`;
  });
  return lines.length ? `{\n${lines.join(',\n')}\n${indent}}` : '{}';
}

export const parseForm = (text: string): unknown => JSON.parse(text.replace(/^\s*\/\/.*$/gm, ''));

/** Finds unknown, missing and wrongly typed settings. */
export function findMismatches(value: unknown, type = settingsType, place = ''): string[] {
  const path = (name: string) => (place ? `${place}.${name}` : name);
  // Null and groups have no entry in "ways", so they are always reported here. The number 5 where
  // shared.a takes a string gives "shared.a takes a string, not 5".
  if (!isGroup(value) || !(type.flags & (ts.TypeFlags.Object | ts.TypeFlags.Intersection))) {
    const ways = { string: checker.getStringType(), number: checker.getNumberType(), boolean: checker.getBooleanType() };
    const own = ways[typeof value as keyof typeof ways];
    if (own && checker.isTypeAssignableTo(own, type)) return [];
    return [`${place} takes a ${checker.typeToString(type)}, not ${JSON.stringify(value)}`];
  }
  const missing = checker.getPropertiesOfType(type).filter((property) => isRequired(property) && !(property.name in value));
  return [
    ...missing.map(({ name }) => `${path(name)} is missing`),
    ...Object.entries(value).flatMap(([name, own]) => {
      const property = type.getProperty(name);
      return property ? findMismatches(own, typeOf(property), path(name)) : [`${path(name)} is no setting`];
    }),
  ];
}

/** Whether every environment needs the setting. The others have a default in each edition. */
export const isNeeded = (name: string): boolean => isRequired(environmentType.getProperty(name));
