/*
 * Sends a code to the phone number of the signed-in account, and marks the account as certified
 * for `PHONE` after spending a code.
 */
import { GraphQLError } from 'graphql';
import { sendCode, spendCode } from '../accounts/codes.ts';
import { signedIn } from '../context.ts';
import type { Resolvers } from '../schema.generated.ts';

export const sms: Resolvers = {
  Mutation: {
    sendValidatePhoneSms: (_, _args, context) => {
      const account = signedIn(context);
      const { phone } = account.attributes;
      // An account without a number fails here, before a code is requested.
      if (!phone) throw new GraphQLError('The account has no phone number');
      return sendCode(context, account, 'phone', phone);
    },
    validatePhoneCode: (_, { code }, context) => {
      const account = signedIn(context);
      spendCode(account, 'phone', code, account.attributes.phone ?? '');
      account.certified.push('PHONE');
      return true;
    },
  },
};
