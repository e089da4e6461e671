import { GraphQLError } from 'graphql';
import type { Account } from './accounts/account.ts';
import type { Control } from './control/control.ts';
import type { State } from './state.ts';

/** Passed to every resolver. */
export interface Context {
  state: State;
  control: Control;
  /** The signed-in user, or null for a visitor. */
  account: Account | null;
  /** Whether the request comes from the app, and not from a test of this backend. */
  isApp: boolean;
  /** Address of this backend as the caller reaches it, for links to its pages. */
  address: string;
}

/** Returns the signed-in user. Rejects visitors. */
export function signedIn({ account }: Context): Account {
  if (!account) throw new GraphQLError('Sign in first', { extensions: { code: 'UNAUTHENTICATED' } });
  return account;
}

/** Returns the user whom an operation names. Rejects everybody else. */
export function self(context: Context, userId: string): Account {
  const account = signedIn(context);
  if (account.id !== userId) throw new GraphQLError('This belongs to another user', { extensions: { code: 'FORBIDDEN' } });
  return account;
}
