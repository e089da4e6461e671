import assert from 'node:assert';
import { plugin as writeTypes, type TypeScriptDocumentsPluginConfig } from '@graphql-codegen/typescript-operations';
import {
  type FragmentDefinitionNode,
  type GraphQLSchema,
  Kind,
  type OperationDefinitionNode,
  parse,
  print,
  stripIgnoredCharacters,
  visit,
} from 'graphql';
import { documentOf } from '../libs/core/api/client/document.ts';

type Fragments = Map<string, FragmentDefinitionNode>;
type Config = TypeScriptDocumentsPluginConfig;
type Files = Parameters<typeof writeTypes>[1];

/** Plugin of the GraphQL code generator. Writes the types of each operation, and a constant with its text. */
export async function plugin(schema: GraphQLSchema, files: Files, config: Config, info: { outputFile?: string }) {
  const types = await writeTypes(schema, files, config, info);
  const fragments: Fragments = new Map(config.externalFragments?.map(({ name, node }) => [name, node]));
  const definitions = files.flatMap(({ document }) => document?.definitions ?? []);
  const operations = definitions.filter((definition) => definition.kind === Kind.OPERATION_DEFINITION);
  const constants = [
    ...definitions
      .filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION)
      .map((fragment) => `export const ${fragment.name.value} = ${textOf(fragment)};`),
    ...operations.map((operation) => constantOf(operation, spreadIn(operation, fragments))),
  ];
  const { prepend = [], content } = typeof types === 'string' ? { content: types } : types;
  return {
    prepend: [...prepend, ...importsOf(operations, fragments)],
    // Makes `__typename` optional: answers always have it, but records made in code needn't.
    content: [content.replaceAll('__typename:', '__typename?:'), ...constants].join('\n'),
  };
}

function importsOf(operations: OperationDefinitionNode[], fragments: Fragments): string[] {
  if (!operations.length) return [];
  const used = operations.flatMap((operation) => spreadIn(operation, fragments));
  return [
    `import type { Operation } from '../operation';`,
    ...(used.length ? [`import { ${unique(used)} } from '../fragments.generated';`] : []),
  ];
}

function constantOf(operation: OperationDefinitionNode, fragments: string[]): string {
  const name = upperFirst(operation.name!.value);
  const answer = `${name}${upperFirst(operation.operation)}`;
  const parts = [`text: ${textOf(operation)}`, ...(fragments.length ? [`fragments: [${unique(fragments)}]`] : [])];
  return `
export const ${name}GQL: Operation<${answer}, ${answer}Variables> = {
  ${parts.join(',\n  ')},
};`;
}

/** Names of the fragments that an operation uses, directly or through other fragments. */
function spreadIn(node: OperationDefinitionNode | FragmentDefinitionNode, fragments: Fragments): string[] {
  const names: string[] = [];
  visit(node, { FragmentSpread: ({ name }) => void names.push(name.value) });
  return names.flatMap((name) => [name, ...spreadIn(fragments.get(name)!, fragments)]);
}

function textOf(definition: OperationDefinitionNode | FragmentDefinitionNode): string {
  const text = stripIgnoredCharacters(print(definition));
  assert.equal(print(documentOf(text)), print(parse(text)), 'the app reads this document otherwise than graphql does');
  return `'${text}'`;
}

const unique = (names: string[]) => [...new Set(names)].sort().join(', ');
const upperFirst = (word: string) => word[0].toUpperCase() + word.slice(1);
