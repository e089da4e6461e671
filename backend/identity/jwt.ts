import { createHmac, timingSafeEqual } from 'node:crypto';

export interface Claims {
  /** The realm that granted it. */
  iss: string;
  sub: string;
  /** Bearer: an access token. Refresh: good for the next grant only. */
  typ: 'Bearer' | 'Refresh';
  azp: string;
  /** All tokens of one sign-in share it. */
  sid?: string;
  /** A refresh token that never ends, and gives others like it. */
  offline?: boolean;
  email?: string;
  email_verified?: boolean;
  name?: string;
  iat: number;
  /** Seconds since 1970, with their fraction, so that short lifetimes are exact; none for a token without end. */
  exp?: number;
}

/** Fixed, so that users stay signed in when this backend is started anew. It guards invented data only. */
const KEY = 'the stand-in backend signs with this';

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
const signature = (text: string) => createHmac('sha256', KEY).update(text).digest();

export function sign(claims: Claims): string {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${text}.${signature(text).toString('base64url')}`;
}

/** Null for a token that nobody here signed, or that is over. */
export function verify(token: string, graceSeconds = 0): Claims | null {
  const [header, payload, seal = ''] = token.split('.');
  const expected = signature(`${header}.${payload}`);
  const given = Buffer.from(seal, 'base64url');
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null;
  const claims = JSON.parse(Buffer.from(payload ?? '', 'base64url').toString()) as Claims;
  return (claims.exp ?? Infinity) + graceSeconds > Date.now() / 1000 ? claims : null;
}
