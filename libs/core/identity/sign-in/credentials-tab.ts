import { createTab as tab } from '@core/design/tabs/tab-definition';

/** What the sign-in window shows. "migration" has no tab of its own. */
export type CredentialsTab = 'login' | 'register' | 'migration';

export const AUTH_TABS = [
  tab('login', 'account.auth.credentials.header.login.tab', true),
  tab('register', 'account.auth.credentials.header.register.tab', false),
];
