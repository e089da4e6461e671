/*
 * Holds the mutations that register, edit and delete accounts. Accounts are changed in place in
 * the state, and whoever edits a certified value loses its certification. For that reason old and
 * new values are compared before the new ones are stored. Removing a phone number first passes
 * checkPhoneDeletion, whichever mutation asks for it.
 */
import { GraphQLError } from 'graphql';
import { findAccount, isGoodPassword, type Account } from '../accounts/account.ts';
import { anAccount, firstSubscriptions } from '../accounts/accounts.seed.ts';
import { deleteAccount } from '../accounts/ownership.ts';
import { self, signedIn } from '../context.ts';
import { checkPhoneDeletion } from './deletions.ts';
import type { RegisterUserStatus, Resolvers, UserAttributesArgs } from '../schema.generated.ts';

/** Beginnings of e-mail addresses whose registration is always refused, with the status of the refusal. */
const REFUSED: Record<string, RegisterUserStatus> = { 'password-format@': 'PASSWORD_FORMAT', 'unknown@': 'UNKNOWN' };

/**
 * Links the names of attributes to those of certifications. Names and the e-mail address aren't
 * attributes here, so updateUser handles them itself.
 */
const CERTIFIED = { phone: 'PHONE', birthdate: 'BIRTHDATE', gender: 'GENDER' } as const;

/**
 * An undefined value means that the attribute wasn't given and stays as it is, while null is a
 * real change that clears it. With { phone: null } the number is cleared and PHONE loses its
 * certification if there was a number, but gender is untouched.
 */
function change(account: Account, attributes: UserAttributesArgs): void {
  for (const [name, attribute] of Object.entries(CERTIFIED)) {
    const value = attributes[name as keyof typeof CERTIFIED];
    if (value !== undefined && value !== account.attributes[name as keyof typeof CERTIFIED]) uncertify(account, attribute);
  }
  // Without this filter, an undefined value would overwrite the stored one in the spread below.
  const given = Object.entries(attributes).filter(([, value]) => value !== undefined);
  account.attributes = { ...account.attributes, ...Object.fromEntries(given) };
}

const uncertify = (account: Account, attribute: Account['certified'][number]) => {
  account.certified = account.certified.filter((one) => one !== attribute);
};

export const changes: Resolvers = {
  Mutation: {
    registerUser: (_, { email, password, firstName, lastName, attributes }, { state }) => {
      const refused = Object.entries(REFUSED).find(([start]) => email.startsWith(start))?.[1];
      if (refused) return { status: refused, message: null };
      // Refusals are returned as a status and not thrown. A taken address is reported before a bad
      // password.
      if (findAccount(state, email)) return { status: 'EMAIL_ALREADY_EXIST', message: null };
      if (!isGoodPassword(password)) return { status: 'PASSWORD_FORMAT', message: null };
      const account = anAccount({ email, password, firstName, lastName, emailVerified: false });
      account.subscriptions = firstSubscriptions(state.networks);
      change(account, attributes);
      state.accounts.push(account);
      return { status: 'SUCCESS', message: null };
    },
    updateUser: (_, { userId, attributes, firstName, lastName, email }, context) => {
      const account = self(context, userId);
      // An unchanged address is skipped, since findAccount would find this very account and refuse
      // it. A new one has to be verified again.
      if (email && email !== account.email) {
        if (findAccount(context.state, email)) throw new GraphQLError('That address belongs to another account');
        Object.assign(account, { email, emailVerified: false });
        uncertify(account, 'EMAIL');
      }
      // Null and an empty string both remove the number, whereas undefined leaves it alone and
      // needs no check.
      if (attributes.phone === null || attributes.phone === '') checkPhoneDeletion(context.state, account);
      // Both comparisons need the former names, so they must stay above the assignments.
      if (firstName && firstName !== account.firstName) uncertify(account, 'FIRSTNAME');
      if (lastName && lastName !== account.lastName) uncertify(account, 'LASTNAME');
      account.firstName = firstName ?? account.firstName;
      account.lastName = lastName ?? account.lastName;
      change(account, attributes);
      return { userId };
    },
    updateQuenvoAccount: (_, _args, context) => {
      const account = signedIn(context);
      account.attributes = { ...account.attributes, quenvoAccount: true };
      return { user: account };
    },
    updateUserProfilePicture: (_, { userId, filename }, context) => {
      const account = self(context, userId);
      // The upload must belong to this user: the file name of somebody else's picture is refused
      // like an unknown one.
      if (!context.state.uploads.some(({ name, owner }) => name === filename && owner === userId)) {
        throw new GraphQLError('There is no such upload');
      }
      account.picture = filename;
      account.attributes = { ...account.attributes, pictureStatus: 'VALID' };
      return { userId };
    },
    anonymizeUser: (_, { userId }, context) => {
      deleteAccount(context.state, self(context, userId));
      return { userId };
    },
    deleteAttribute: (_, { userId }, context) => {
      const account = self(context, userId);
      // Throws before the number or its certification is touched.
      checkPhoneDeletion(context.state, account);
      account.attributes = { ...account.attributes, phone: null };
      uncertify(account, 'PHONE');
      return true;
    },
    updateUserActivity: (_, { input }, context) => {
      const account = signedIn(context);
      const { date, network, os, osVersion, appVersion } = input;
      // Only the latest activity is kept. The two states come from the first entry of userStates,
      // or are null if there is none.
      account.activity = {
        user: account.id,
        network,
        lastActivity: date,
        lastOs: os,
        lastOsVersion: osVersion,
        lastAppVersion: appVersion,
        userState: account.userStates[0]?.userState ?? null,
        shopState: account.userStates[0]?.shopState ?? null,
      };
      return account.activity;
    },
  },
};
