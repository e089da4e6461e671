import assert from 'node:assert';
import { plugin as writeTypes, type TypeScriptDocumentsPluginConfig } from '@graphql-codegen/typescript-operations';
import {
  type FieldNode,
  type FragmentDefinitionNode,
  getNullableType,
  GraphQLFloat,
  type GraphQLSchema,
  type InlineFragmentNode,
  isListType,
  isNonNullType,
  Kind,
  type OperationDefinitionNode,
  print,
  type SelectionNode,
  stripIgnoredCharacters,
  TypeInfo,
  visit,
  visitWithTypeInfo,
} from 'graphql';
import { documentOf } from '../libs/core/api/client/document.ts';

type Definition = FragmentDefinitionNode | OperationDefinitionNode;
type Fragments = Map<string, FragmentDefinitionNode>;
type Config = TypeScriptDocumentsPluginConfig;
type Files = Parameters<typeof writeTypes>[1];

/**
 * Types that have the same name on every gateway. A gateway may call all others otherwise, and refuses a text with a name that it
 * doesn't know.
 */
const SHARED_TYPES = new Set(
  `Address AdministrativeRegion Agreement Arrival BikeSharing CarCharging CarSharing Consent DataBikeRental DataChargingStation
  DataParking Departure Document DynamicDataScooter DynamicDataTaxi Invoice JourneysOutput Line Member Network
  OnDemandTransportSection Order OrderLine Payment PaymentCard3dsStripe PaymentCardStripe Place Poi PoiPlace Profile PtDateTime
  PublicTransport PublicTransportSection ServiceSubscription Shop SimplifiedMember States StopArea StopPoint Tag Ticket Transfer
  UserAddress UserAttributes UserStates Vehicle WordlinePaymentError WordlinePaymentNextAction WordlinePaymentTransaction`.split(
    /\s+/,
  ),
);

/** Plugin of the GraphQL code generator. Writes the types of each operation, and a constant with its text. */
export async function plugin(schema: GraphQLSchema, files: Files, config: Config, info: { outputFile?: string }) {
  const types = await writeTypes(schema, files, config, info);
  const definitions = files.flatMap(({ document }) => document?.definitions ?? []);
  const own = definitions.filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION);
  const sources = [...(config.externalFragments ?? []).map(({ node }) => node), ...own];
  const fragments: Fragments = new Map(sources.map((fragment) => [fragment.name.value, fragment]));
  for (const [name, fragment] of fragments) fragments.set(name, writeOut(fragment, fragments));
  const operations = definitions
    .filter((definition) => definition.kind === Kind.OPERATION_DEFINITION)
    .map((operation) => writeOut(operation, fragments));
  const constants = [
    ...own.filter(isSendable).map(({ name }) => `export const ${name.value} = ${textOf(fragments.get(name.value)!, schema)};`),
    ...operations.map((operation) => constantOf(operation, textOf(operation, schema), spreadIn(operation, fragments))),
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

function constantOf(operation: OperationDefinitionNode, text: string, fragments: string[]): string {
  const name = upperFirst(operation.name!.value);
  const answer = `${name}${upperFirst(operation.operation)}`;
  const parts = [`text: ${text}`, ...(fragments.length ? [`fragments: [${unique(fragments)}]`] : [])];
  return `
export const ${name}GQL: Operation<${answer}, ${answer}Variables> = {
  ${parts.join(',\n  ')},
};`;
}

/** Names of the fragments that an operation uses, directly or through other fragments. */
function spreadIn(node: Definition, fragments: Fragments): string[] {
  const names: string[] = [];
  visit(node, { FragmentSpread: ({ name }) => void names.push(name.value) });
  return names.flatMap((name) => [name, ...spreadIn(fragments.get(name)!, fragments)]);
}

const isSendable = ({ typeCondition }: FragmentDefinitionNode | InlineFragmentNode) =>
  !typeCondition || SHARED_TYPES.has(typeCondition.name.value);

/** Replaces each fragment whose type a gateway may call otherwise by its fields. */
function writeOut<Part extends Definition>(part: Part, fragments: Fragments): Part {
  const fieldsOf = (selection: SelectionNode): readonly SelectionNode[] => {
    const fragment = selection.kind === Kind.FRAGMENT_SPREAD && fragments.get(selection.name.value);
    return fragment && !isSendable(fragment) ? writeOut(fragment, fragments).selectionSet.selections : [selection];
  };
  return visit(part, {
    InlineFragment: (fragment) => assert(isSendable(fragment), `A gateway may call ${print(fragment)} otherwise`),
    SelectionSet: { leave: (set) => ({ ...set, selections: set.selections.flatMap(fieldsOf) }) },
  });
}

function textOf(definition: Definition, schema: GraphQLSchema): string {
  const text = stripIgnoredCharacters(print(markLists(definition, schema)))
    .replaceAll(`@${LIST}`, '*')
    .replaceAll(`@${HOLDER}`, '!');
  assert.equal(print(documentOf(text)), print(definition), 'the app reads this document otherwise than graphql does');
  return `'${text}'`;
}

/** While a text is made, these directives stand for the marks that `documentOf` describes. */
const [LIST, HOLDER] = ['list', 'holder'];

/**
 * Marks the fields that an answer may lack if they are empty: lists, and objects that hold only lists. A field that may be null by
 * the schema isn't marked, since null has a meaning of its own there. Nor are positions, and fields that are only sometimes asked
 * for.
 */
function markLists(definition: Definition, schema: GraphQLSchema): Definition {
  const types = new TypeInfo(schema);
  const isList = ({ directives }: FieldNode) => !!directives?.some(({ name }) => name.value === LIST);
  const markOf = ({ directives, selectionSet }: FieldNode) => {
    const type = types.getType();
    if (!isNonNullType(type) || directives?.length) return undefined;
    if (isListType(type.ofType)) return getNullableType(type.ofType.ofType) === GraphQLFloat ? undefined : LIST;
    return selectionSet?.selections.every((one) => one.kind === Kind.FIELD && isList(one)) ? HOLDER : undefined;
  };
  const leave = (field: FieldNode): FieldNode | undefined => {
    const value = markOf(field);
    return value ? { ...field, directives: [{ kind: Kind.DIRECTIVE, name: { kind: Kind.NAME, value } }] } : undefined;
  };
  return visit(definition, visitWithTypeInfo(types, { Field: { leave } }));
}

const unique = (names: string[]) => [...new Set(names)].sort().join(', ');
const upperFirst = (word: string) => word[0].toUpperCase() + word.slice(1);
