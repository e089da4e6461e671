import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { ownedBy } from '../accounts/ownership.ts';
import { daysAgo } from '../days-ago.ts';
import type { State } from '../state.ts';
import type { CardRecord } from './cards.seed.ts';

const refuse = (message: string, code: string) => new GraphQLError(message, { extensions: { code } });

const disabled = (card: CardRecord): CardRecord => ({ ...card, state: 'DISABLED', enabled: false, updatedAt: daysAgo(0) });

/** Removes the blanks that are printed between the digits of a card: passengers type the number without them. */
const digitsOf = (serial: string) => serial.replace(/\W/g, '');

interface Wanted {
  owner: string;
  network: string;
  /** Number on the card. Null for a card that is still to be made. */
  serial: string | null;
}

/**
 * Gives a passenger a mobility card. What happens to their former cards is the network's policy: a second card is refused, or the
 * former ones are disabled, at once or when the new one has its number.
 */
export function giveCard(state: State, { owner, network: id, serial }: Wanted): CardRecord {
  const network = state.networks.find((one) => one.id === id);
  if (!network) throw refuse(`There is no network ${id}`, 'NOT_FOUND');
  const known = serial ? state.cards.find((card) => card.serial && digitsOf(card.serial) === digitsOf(serial)) : undefined;
  if (known && known.owner !== owner) throw refuse('This card belongs to another account', 'CARD_TAKEN');
  const others = ownedBy(state.cards, { id: owner }).filter((card) => card.network === id && card.state !== 'DISABLED');
  const policy = network.cardIssuer?.allowCreation;
  if (policy === 'IF_NONE_EXIST' && others.length) throw refuse('There is a card already', 'CARD_EXISTS');
  const replaced = policy === 'DISABLE_OLD' || (policy === 'DISABLE_OLD_ON_UPDATE' && serial) ? others : [];
  const card: CardRecord = {
    id: known?.id ?? randomUUID(),
    owner,
    network: id,
    name: 'Carte de mobilité',
    serial: known?.serial ?? serial,
    enabled: true,
    state: serial ? 'ENABLED' : 'PENDING',
    createdAt: known?.createdAt ?? daysAgo(0),
    updatedAt: daysAgo(0),
  };
  const kept = state.cards.filter((one) => one !== known);
  state.cards = [...kept.map((one) => (replaced.includes(one) ? disabled(one) : one)), card];
  return card;
}

export function changeCard(state: State, owner: string, id: string, change: Pick<CardRecord, 'state'>): CardRecord {
  const card = ownedBy(state.cards, { id: owner }).find((one) => one.id === id);
  if (!card) throw refuse(`You have no card ${id}`, 'FORBIDDEN');
  // Passengers can disable a card. Only the issuer can enable one.
  if (change.state !== 'DISABLED' && change.state !== card.state) throw refuse('Only the issuer can do that', 'FORBIDDEN');
  const changed = change.state === card.state ? card : disabled(card);
  state.cards = state.cards.map((one) => (one === card ? changed : one));
  return changed;
}
