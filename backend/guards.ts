import { defaultFieldResolver, GraphQLError, isObjectType, type GraphQLFieldResolver, type GraphQLSchema } from 'graphql';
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

export function guard(schema: GraphQLSchema): GraphQLSchema {
  for (const type of Object.values(schema.getTypeMap())) {
    if (!isObjectType(type) || type.name.startsWith('__')) continue;
    for (const field of Object.values(type.getFields())) {
      const resolve = field.resolve ?? fromRecord;
      field.resolve = type.name === 'User' && !PUBLIC.includes(field.name) ? ofOneself(resolve) : resolve;
    }
  }
  return schema;
}
