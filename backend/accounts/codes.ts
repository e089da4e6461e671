import { randomInt, randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Context } from '../context.ts';
import type { Account } from './account.ts';

type Kind = keyof Account['codes'];

/** E-mail codes begin with a zero, which a careless app would lose; codes by message never do. */
const NEW_CODE: Record<Kind, () => string> = {
  email: () => String(randomInt(100_000)).padStart(6, '0'),
  phone: () => String(randomInt(100_000, 1_000_000)),
  password: randomUUID,
};

export function sendCode({ control }: Pick<Context, 'control'>, account: Account, kind: Kind, to: string): boolean {
  const code = NEW_CODE[kind]();
  account.codes[kind] = { code, to };
  control.outbox.push({ to, kind, code });
  return true;
}

/** A code serves once, and only for the address or number that it was sent to. */
export function spendCode(account: Account, kind: Kind, code: string, to: string): boolean {
  const sent = account.codes[kind];
  if (sent?.code !== code || sent.to !== to) throw new GraphQLError('Wrong code');
  delete account.codes[kind];
  return true;
}
