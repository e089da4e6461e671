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

/** By the id that the app gives to whatever changes something. */
const answers = new Map<string, Promise<Response>>();

/** `begin` is waited for before the work, not by whoever sends the same change again: that waits for the first answer. */
export async function answerGraphql(request: Request, backend: Backend, begin: () => Promise<void>): Promise<Response> {
  const { extensions } = (await request.clone().json()) as { extensions?: { requestId?: string } };
  const id = extensions?.requestId;
  // Before the token is looked at: whoever deleted their account has none any more.
  const former = id && answers.get(id);
  if (former) return (await former).clone();
  const { account, refusal } = callerOf(request, backend);
  if (refusal) {
    const errors = [{ message: refusal, extensions: { code: 'UNAUTHENTICATED' } }];
    return Response.json({ errors }, { status: 401 });
  }
  const { state, control } = backend;
  const answer = begin().then(() => yoga.fetch(request, { state, control, account, address: new URL(request.url).origin }));
  if (id) answers.set(id, answer);
  return (await answer).clone();
}
