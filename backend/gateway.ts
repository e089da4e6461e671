import { globSync, readFileSync } from 'node:fs';
import { createSchema, createYoga } from 'graphql-yoga';
import type { Backend } from './backend.ts';
import { callerOf } from './caller.ts';
import type { Context } from './context.ts';
import { guard } from './guards.ts';
import { resolvers } from './resolvers.ts';

const typeDefs = globSync(`${import.meta.dirname}/**/*.graphql`).map((file) => readFileSync(file, 'utf8'));

const yoga = createYoga<Context>({
  schema: guard(createSchema<Context>({ typeDefs, resolvers })),
  graphiql: false,
  landingPage: false,
  cors: false,
  logging: 'error',
});

export async function answerGraphql(request: Request, backend: Backend): Promise<Response> {
  const { account, refusal } = callerOf(request, backend);
  if (refusal) {
    const errors = [{ message: refusal, extensions: { code: 'UNAUTHENTICATED' } }];
    return Response.json({ errors }, { status: 401 });
  }
  const { state, control } = backend;
  return yoga.fetch(request, { state, control, account, address: new URL(request.url).origin });
}
