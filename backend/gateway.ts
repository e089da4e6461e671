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

/** Answers to mutations by `requestId`, which the app gives to each of them. */
const answers = new Map<string, Promise<Response>>();

/** Answers an operation after `begin`. A mutation that is sent again gets the first answer, and its work isn't done twice. */
export async function answerGraphql(request: Request, backend: Backend, begin: () => Promise<void>): Promise<Response> {
  const { extensions } = (await request.clone().json()) as { extensions?: { requestId?: string } };
  const id = extensions?.requestId;
  // Looked up before the token is checked: after an account was deleted, its token would be refused.
  const former = id && answers.get(id);
  if (former) return (await former).clone();
  const { account, refusal } = callerOf(request, backend);
  if (refusal) {
    const errors = [{ message: refusal, extensions: { code: 'UNAUTHENTICATED' } }];
    return Response.json({ errors });
  }
  const { state, control } = backend;
  const isApp = request.headers.has('apollographql-client-name');
  const context = { state, control, account, isApp, address: new URL(request.url).origin };
  const answer = begin().then(() => yoga.fetch(request, context));
  if (id) answers.set(id, answer);
  return (await answer).clone();
}
