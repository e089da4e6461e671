/*
 * Generates the TypeScript code through which the app sends its GraphQL operations. A file with
 * only fragments yields constants with their texts; a file with operations yields classes, which
 * import the constants they need. A constant holds only its own fragment, so each class has to
 * list the nested ones too. While generating, each text is also read with the app's own parser and
 * compared with what graphql makes of it.
 */
import assert from 'node:assert';
import {
  type DocumentNode,
  type FragmentDefinitionNode,
  type GraphQLSchema,
  Kind,
  type OperationDefinitionNode,
  parse,
  print,
  stripIgnoredCharacters,
  visit,
} from 'graphql';
import { documentOf } from '../libs/core/api/document.ts';

type Fragments = Map<string, FragmentDefinitionNode>;
interface Config {
  externalFragments: { name: string; node: FragmentDefinitionNode }[];
}

/** Plugin of the code generator: a constant for each fragment, and for each operation a class that holds its text and sends it. */
export function plugin(_schema: GraphQLSchema, files: { document?: DocumentNode }[], { externalFragments }: Config) {
  // Fragments from other files, by name. The spreads in operations are looked up here.
  const fragments: Fragments = new Map(externalFragments.map(({ name, node }) => [name, node]));
  const definitions = files.flatMap(({ document }) => document?.definitions ?? []);
  const operations = definitions.filter((definition) => definition.kind === Kind.OPERATION_DEFINITION);
  const constants = definitions
    .filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION)
    .map((fragment) => `export const ${fragment.name.value} = ${textOf(fragment)};`);
  if (!operations.length) return constants.join('\n');

  const parents = operations.map(({ operation }) => upperFirst(operation));
  const used = operations.flatMap((operation) => spreadIn(operation, fragments));
  return {
    prepend: [
      `import { ${unique(parents)} } from 'apollo-angular';`,
      `import { documentOf } from '../document';`,
      ...(used.length ? [`import { ${unique(used)} } from '../fragments.generated';`] : []),
    ],
    content: operations.map((operation) => classOf(operation, spreadIn(operation, fragments))).join('\n'),
  };
}

/**
 * A query "stops" that spreads A becomes "class StopsGQL extends Query<StopsQuery,
 * StopsQueryVariables>", with [A] as the second argument of documentOf. The operation must have a
 * name.
 */
function classOf(operation: OperationDefinitionNode, fragments: string[]): string {
  const name = upperFirst(operation.name!.value);
  const parent = upperFirst(operation.operation);
  const document = [textOf(operation), ...(fragments.length ? [`[${unique(fragments)}]`] : [])].join(', ');
  return `
export class ${name}GQL extends ${parent}<${name}${parent}, ${name}${parent}Variables> {
  override readonly document = documentOf(${document});
}`;
}

/** The fragments that the operation spreads, and those that they spread in turn. */
function spreadIn(node: OperationDefinitionNode | FragmentDefinitionNode, fragments: Fragments): string[] {
  // If the operation spreads A and A spreads B, the result is A, B. A fragment reached in two ways
  // appears twice, until unique removes the repetition. Each name must be in the map, and
  // fragments must not spread each other in a circle, or the recursion would not end.
  const names: string[] = [];
  visit(node, { FragmentSpread: ({ name }) => void names.push(name.value) });
  return names.flatMap((name) => [name, ...spreadIn(fragments.get(name)!, fragments)]);
}

function textOf(definition: OperationDefinitionNode | FragmentDefinitionNode): string {
  const text = stripIgnoredCharacters(print(definition));
  // Compares the printed forms, since both parsers may differ in details such as positions. A
  // difference stops the generation instead of showing up in the running app.
  assert.equal(print(documentOf(text)), print(parse(text)), 'the app reads this document otherwise than graphql does');
  return `'${text}'`;
}

/**
 * Sorted, so that the generated code doesn't change with the order of the spreads.
 */
const unique = (names: string[]) => [...new Set(names)].sort().join(', ');
const upperFirst = (word: string) => word[0].toUpperCase() + word.slice(1);
