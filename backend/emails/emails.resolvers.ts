import { findAccount } from '../accounts/account.ts';
import { sendCode, spendCode } from '../accounts/codes.ts';
import { signedIn } from '../context.ts';
import type { Resolvers } from '../schema.generated.ts';

export const emails: Resolvers = {
  Mutation: {
    sendValidateEmail: (_, _args, context) => {
      const account = signedIn(context);
      return sendCode(context, account, 'email', account.email);
    },
    validateEmailCode: (_, { code }, context) => {
      const account = signedIn(context);
      account.emailVerified = spendCode(account, 'email', code, account.email);
      return true;
    },
    /** The answer is the same for an unknown address, so that nobody can find out who has an account. */
    sendResetPasswordEmail: (_, { email }, context) => {
      const account = findAccount(context.state, email);
      if (account) sendCode(context, account, 'password', account.email);
      return true;
    },
  },
};
