import { randomInt, randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Context } from '../context.ts';
import type { Account } from './account.ts';

type Kind = keyof Account['codes'];

/** Six digits. The first one is a zero, to catch apps that treat codes as numbers. */
const newDigits = () => String(randomInt(100_000)).padStart(6, '0');
const NEW_CODE: Record<Kind, () => string> = {
  email: newDigits,
  phone: newDigits,
  password: randomUUID,
};

export function sendCode({ control }: Pick<Context, 'control'>, account: Account, kind: Kind, to: string): boolean {
  const code = NEW_CODE[kind]();
  account.codes[kind] = { code, to };
  control.outbox.push({ to, kind, code });
  return true;
}

/** Checks a code, and throws if it is wrong. Each code works once, and only for the address or number to which it was sent. */
export function spendCode(account: Account, kind: Kind, code: string, to: string): boolean {
  const sent = account.codes[kind];
  if (sent?.code !== code || sent.to !== to) throw new GraphQLError('Wrong code');
  delete account.codes[kind];
  return true;
}
