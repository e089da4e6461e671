/*
 * Keeps the addresses of an account and the types, such as billing, for which each is used. An
 * address starts without types and gets them through a separate mutation. Those types decide
 * whether it may be deleted, so the default billing address has to hand over that role first.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Account } from '../accounts/account.ts';
import { self, signedIn } from '../context.ts';
import type { AddressAssociationTypeInput, Resolvers, UserAddress } from '../schema.generated.ts';
import { addressDeletion } from './deletions.ts';

/**
 * Searches one account only, so the id of somebody else's address counts as unknown.
 */
function find({ addresses }: Account, id: string): UserAddress {
  const address = addresses.find((one) => one.id === id);
  if (!address) throw new GraphQLError(`There is no address ${id}`);
  return address;
}

/** Replaces the types of an address. Each type has one default address at most, and a new one replaces the former. */
function associate(account: Account, address: UserAddress, associations: AddressAssociationTypeInput[]): void {
  // Making B the default for BILLING leaves A with the type BILLING, but with isDefault false. The
  // loop also visits the address itself, which is harmless because its types are overwritten
  // afterwards.
  const defaults = associations.filter(({ isDefault }) => isDefault).map(({ type }) => type);
  for (const other of account.addresses) {
    other.associations = other.associations.map((one) => (defaults.includes(one.type) ? { ...one, isDefault: false } : one));
  }
  // The given list is the whole new set: a type that is left out is lost.
  address.associations = associations;
}

export const addresses: Resolvers = {
  Query: {
    canDeleteUserAddress: (_, { id, userId }, context) => addressDeletion(find(self(context, userId), id)),
  },
  Mutation: {
    createUserAddress: (_, { input }, context) => {
      const {
        street = null,
        streetLine2 = null,
        zip = null,
        city = null,
        state = null,
        company = null,
        coordinates = null,
      } = input ?? {};
      // Fields left out of the input are stored as null.
      const address = { id: randomUUID(), street, streetLine2, zip, city, state, company, coordinates, associations: [] };
      signedIn(context).addresses.push(address);
      return address;
    },
    associateUserAddressToTypes: (_, { id, associations }, context) => {
      const account = signedIn(context);
      const address = find(account, id);
      associate(account, address, associations);
      return address;
    },
    deleteUserAddress: (_, { id, userId }, context) => {
      const account = self(context, userId);
      const address = find(account, id);
      // Checked before the removal, so a refused address stays in the list.
      if (addressDeletion(address) === 'DENY') throw new GraphQLError('Invoices go there', { extensions: { code: 'DENIED' } });
      account.addresses = account.addresses.filter((one) => one !== address);
      return address;
    },
  },
};
