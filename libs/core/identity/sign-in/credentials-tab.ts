/** What the sign-in window shows; the last one has no tab of its own. */
export type CredentialsTab = 'login' | 'register' | 'migration';
