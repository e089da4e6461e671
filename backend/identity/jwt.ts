import { createHmac, timingSafeEqual } from 'node:crypto';

export interface Claims {
  /** Address of the realm that issued the token. */
  iss: string;
  sub: string;
  /** "Bearer" marks an access token. A refresh token is accepted only to get new tokens. */
  typ: 'Bearer' | 'Refresh';
  azp: string;
  /** Id of the session, the same in all tokens of one sign-in. */
  sid?: string;
  /** Whether this refresh token, and those that replace it, never expire. */
  offline?: boolean;
  email?: string;
  email_verified?: boolean;
  name?: string;
  iat: number;
  /** Expiry in seconds since 1970, with a fraction so that tests can use short lifetimes. Missing in tokens that don't expire. */
  exp?: number;
}

/** A constant, so that users stay signed in when the backend is restarted. It protects invented data only. */
const KEY = 'the stand-in backend signs with this';

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
const signature = (text: string) => createHmac('sha256', KEY).update(text).digest();

export function sign(claims: Claims): string {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${text}.${signature(text).toString('base64url')}`;
}

/** Reads a token. Null if the signature is wrong or the token has expired. */
export function verify(token: string, graceSeconds = 0): Claims | null {
  const [header, payload, seal = ''] = token.split('.');
  const expected = signature(`${header}.${payload}`);
  const given = Buffer.from(seal, 'base64url');
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null;
  const claims = JSON.parse(Buffer.from(payload ?? '', 'base64url').toString()) as Claims;
  return (claims.exp ?? Infinity) + graceSeconds > Date.now() / 1000 ? claims : null;
}
