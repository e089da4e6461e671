import type { Account } from './accounts/account.ts';
import type { Backend } from './backend.ts';
import { verify } from './identity/jwt.ts';

const GRACE_SECONDS = 5;

interface Caller {
  /** Null for a visitor, and when the token is invalid. */
  account: Account | null;
  /** Why the token is refused. */
  refusal?: string;
}

/** Finds out who sent a request, by its Authorization header. */
export function callerOf(request: Request, { state }: Backend): Caller {
  const [, token = ''] = /^Bearer (.+)$/i.exec(request.headers.get('authorization') ?? '') ?? [];
  const claims = verify(token, GRACE_SECONDS);
  if (claims?.typ !== 'Bearer' || claims.iss !== 'quenvo')
    return { account: null, refusal: 'The token is missing, wrong or over' };
  const account = state.accounts.find(({ id }) => id === claims.sub) ?? null;
  return claims.sid && !account ? { account, refusal: 'The account is gone' } : { account };
}
