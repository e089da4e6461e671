/** The identity server's answer as it came, with the dates at which its tokens end. */
export interface KeycloakToken {
  access_token: string;
  token_type: string;
  /** In seconds. */
  expires_in: number;
  /** Missing in a visitor's token. */
  refresh_token?: string;
  /** In seconds; 0 means that the refresh token does not end. */
  refresh_expires_in?: number;
  expirationDate?: string;
  expirationRefreshDate?: string;
  [member: string]: unknown;
}

/** The access token as the Authorization header has it, with the word "Bearer"; empty when no token could be had. */
export interface FormattedToken {
  access_token: string;
  refresh_token?: string;
}

export interface TokenClaims {
  sub: string;
  email?: string;
  email_verified?: boolean;
  [claim: string]: unknown;
}

export enum LoginState {
  CONNECTED = 'CONNECTED',
  IN_PROGRESS = 'IN_PROGRESS',
  DISCONNECTION = 'DISCONNECTION',
  ANONYMOUS = 'ANONYMOUS',
}
