import { GraphQLError } from 'graphql';
import type { Account } from './accounts/account.ts';
import type { Control } from './control/control.ts';
import type { State } from './state.ts';

/** What every resolver is given. */
export interface Context {
  state: State;
  control: Control;
  /** The user who is signed in; null for a visitor. */
  account: Account | null;
  /** Where the caller reaches this backend, for links to its pages. */
  address: string;
}

/** The user who asks. Visitors are refused. */
export function signedIn({ account }: Context): Account {
  if (!account) throw new GraphQLError('Sign in first', { extensions: { code: 'UNAUTHENTICATED' } });
  return account;
}

/** The user whom an operation names. Anybody but the one who asks is refused. */
export function self(context: Context, userId: string): Account {
  const account = signedIn(context);
  if (account.id !== userId) throw new GraphQLError('This belongs to another user', { extensions: { code: 'FORBIDDEN' } });
  return account;
}
