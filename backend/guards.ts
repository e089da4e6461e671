import {
  defaultFieldResolver,
  GraphQLError,
  type GraphQLField,
  type GraphQLFieldResolver,
  type GraphQLSchema,
  isListType,
  isNonNullType,
  isObjectType,
} from 'graphql';
import { self, type Context } from './context.ts';

type Resolve = GraphQLFieldResolver<unknown, Context>;

/** Fields of a user that other users may read. */
const PUBLIC = ['id', 'firstName', 'lastName', 'email'];

/**
 * Reads a field from its record. If neither a resolver nor the record has the field, this is an error that names it, not a null.
 */
const fromRecord: Resolve = (record, args, context, info) => {
  if (record && typeof record === 'object' && info.fieldName in record) return defaultFieldResolver(record, args, context, info);
  throw new GraphQLError(`${info.parentType.name}.${info.fieldName} has no answer yet`, {
    extensions: { code: 'NOT_IMPLEMENTED' },
  });
};

const ofOneself =
  (resolve: Resolve): Resolve =>
  (user, args, context, info) => {
    self(context, (user as { id: string }).id);
    return resolve(user, args, context, info);
  };

/** Lets a field answer null for an empty list if the request comes from the app, which must understand gateways that do so. */
function leaveOutEmptyList(field: GraphQLField<unknown, Context>): void {
  const { type, resolve } = field;
  if (!isNonNullType(type) || !isListType(type.ofType)) return;
  field.type = type.ofType;
  field.resolve = async (record, args, context, info) => {
    const list = (await resolve?.(record, args, context, info)) as unknown[];
    return list.length || !context.isApp ? list : null;
  };
}

export function guard(schema: GraphQLSchema): GraphQLSchema {
  for (const type of Object.values(schema.getTypeMap())) {
    if (!isObjectType(type) || type.name.startsWith('__')) continue;
    for (const field of Object.values(type.getFields())) {
      const resolve = field.resolve ?? fromRecord;
      field.resolve = type.name === 'User' && !PUBLIC.includes(field.name) ? ofOneself(resolve) : resolve;
      leaveOutEmptyList(field);
    }
  }
  return schema;
}
