/*
 * Turns the text of an operation into the syntax tree that the GraphQL client needs. `documentOf`
 * hands each text to `read`, which cuts it into tokens and descends through them with small
 * functions that call each other. These share `tokens` and the position `at`, so each must consume
 * exactly its own part. Properties of an object are evaluated in the order they are written, so
 * their order in the literals below must be that of the text.
 */
import {
  type ArgumentNode,
  type DefinitionNode,
  type DirectiveNode,
  type DocumentNode,
  type FieldNode,
  Kind,
  type NameNode,
  type OperationTypeNode,
  type SelectionNode,
  type SelectionSetNode,
  type TypeNode,
  type ValueNode,
  type VariableNode,
} from 'graphql';

/**
 * A field of an operation, with the mark that the generator has written behind it. `*` is a list, and `!` an object that holds only
 * lists: an answer may lack them if they are empty. The marks aren't sent.
 */
export interface MarkedField extends FieldNode {
  /**
   * `fillGaps` reads this to put `[]` or `{}` where the answer has nothing.
   */
  readonly mark?: '*' | '!';
}

/**
 * Matches three dots, a word or number, or any other single character, and drops blanks and
 * commas: `cards(first: -5)*` becomes `cards`, `(`, `first`, `:`, `-5`, `)`, `*`.
 */
const TOKEN = /\.{3}|[\w-]+|[^\s,]/g;
const documents = new Map<string, DocumentNode>();

/**
 * Parses an operation and its fragments when it is first sent. This parser knows only what the generator writes, and the
 * generator compares its result with that of graphql's own parser, which is as large as all documents together.
 */
export function documentOf(operation: string, fragments: readonly string[] = []): DocumentNode {
  // Only the operation's text is the key, so the same text must always come with the same
  // fragments.
  const known = documents.get(operation);
  if (known) return known;
  const document: DocumentNode = { kind: Kind.DOCUMENT, definitions: [operation, ...fragments].map(read) };
  documents.set(operation, document);
  return document;
}

function read(text: string): DefinitionNode {
  const tokens = text.match(TOKEN) ?? [];
  let at = 0;

  const next = () => tokens[at++];
  // Moves on only if the token is the expected one. `++at > 0` is then always true, which makes
  // the result a boolean.
  const skip = (token: string) => tokens[at] === token && ++at > 0;
  const until = <T>(end: string, item: () => T): T[] => {
    const items: T[] = [];
    // The check of the length ends the loop if the text stops before the closing token.
    while (!skip(end) && at < tokens.length) items.push(item());
    return items;
  };

  const name = (): NameNode => ({ kind: Kind.NAME, value: next() });
  const variable = (): VariableNode => ({ kind: Kind.VARIABLE, name: name() });
  const namedType = () => ({ kind: Kind.NAMED_TYPE, name: name() }) as const;
  const pair = <K extends Kind>(kind: K) => ({ kind, name: name(), value: (skip(':'), value()) });

  function type(): TypeNode {
    // `[ID!]!` is read from the inside out: `ID` is wrapped as non-null by the inner call, then as
    // a list, and the last `!` wraps the list.
    const inner = skip('[') ? ({ kind: Kind.LIST_TYPE, type: until(']', type)[0] } as const) : namedType();
    return skip('!') ? { kind: Kind.NON_NULL_TYPE, type: inner } : inner;
  }

  function value(): ValueNode {
    if (skip('$')) return variable();
    if (skip('{')) return { kind: Kind.OBJECT, fields: until('}', () => pair(Kind.OBJECT_FIELD)) };
    const word = next();
    if (word === 'true' || word === 'false') return { kind: Kind.BOOLEAN, value: word === 'true' };
    return /^-?\d/.test(word) ? { kind: Kind.INT, value: word } : { kind: Kind.ENUM, value: word };
  }

  const args = (): ArgumentNode[] => (skip('(') ? until(')', () => pair(Kind.ARGUMENT)) : []);

  function directives(): DirectiveNode[] {
    const found: DirectiveNode[] = [];
    while (skip('@')) found.push({ kind: Kind.DIRECTIVE, name: name(), arguments: args() });
    return found;
  }

  function field(): MarkedField {
    const asked = { kind: Kind.FIELD, name: name(), arguments: args(), directives: directives() } as const;
    // The mark stands after arguments and directives but before the braces, as in `cards* { id }`.
    // `find` consumes it through `skip`, and gives undefined if there is none.
    return { ...asked, mark: (['*', '!'] as const).find(skip), selectionSet: maybeSelectionSet() };
  }

  function selection(): SelectionNode {
    if (!skip('...')) return field();
    // A word other than `on` after the dots is the name of a fragment.
    if (!skip('on')) return { kind: Kind.FRAGMENT_SPREAD, name: name(), directives: directives() };
    return { kind: Kind.INLINE_FRAGMENT, typeCondition: namedType(), directives: directives(), selectionSet: selectionSet() };
  }

  const selectionSet = (): SelectionSetNode => ({ kind: Kind.SELECTION_SET, selections: (skip('{'), until('}', selection)) });
  // Only looks at the brace, since `selectionSet` consumes it. A field without braces gets
  // undefined, not an empty set.
  const maybeSelectionSet = () => (tokens[at] === '{' ? selectionSet() : undefined);

  // The first word decides: `fragment`, or else the type of the operation, which is taken over as
  // it stands.
  const kind = next();
  if (kind === 'fragment') {
    return {
      kind: Kind.FRAGMENT_DEFINITION,
      name: name(),
      typeCondition: (skip('on'), namedType()),
      directives: directives(),
      selectionSet: selectionSet(),
    };
  }
  const variableDefinition = () =>
    ({ kind: Kind.VARIABLE_DEFINITION, variable: (skip('$'), variable()), type: (skip(':'), type()), directives: [] }) as const;
  return {
    kind: Kind.OPERATION_DEFINITION,
    operation: kind as OperationTypeNode,
    name: name(),
    variableDefinitions: skip('(') ? until(')', variableDefinition) : [],
    directives: [],
    selectionSet: selectionSet(),
  };
}
