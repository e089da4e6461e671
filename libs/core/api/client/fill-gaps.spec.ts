/*
 * Checks which gaps in an answer `fillGaps` closes and which it must leave. Each case sends a
 * generated operation through a `Gateway` whose last link answers with the given data. The outcome
 * depends on that data and also on the marks and type conditions in the operation's text.
 */
import { ApolloLink, InMemoryCache } from '@apollo/client';
import { GetCardsGQL } from '@core/api/cards/cards.generated';
import { GetMonthMemberCommunityGQL } from '@core/api/communities/communities.generated';
import type { Operation } from '@core/api/operation';
import { StopDetailsLinesGQL, StopLinesGQL } from '@core/api/stops/stops.generated';
import { GetTicketsGQL } from '@core/api/tickets/tickets.generated';
import { GetAddressesGQL } from '@core/api/users/users.generated';
import { of } from 'rxjs';
import { fillGaps } from './fill-gaps';
import { Gateway } from './gateway';

const lineAt = (line: object) => ({
  network: { navitia: { stopArea: { lines: [{ __typename: 'Line', routes: [], ...line }] } } },
});
/**
 * Expected in both cases about lines, since name and code stand in for each other.
 */
const shuttle = { name: 'Navette', code: 'Navette' };
const AT = '2026-03-18T17:42:00+01:00';
const callAt = (dataFreshness: string, rtDateTime: string | null) => {
  const arrival = { baseDateTime: AT, rtDateTime, dataFreshness };
  // Name and label are both given, so that only the time is left to fill.
  const departure = { route: { direction: { name: 'Gare', label: 'Gare' } }, stopDateTime: { arrival } };
  return { network: { navitia: { stopArea: { stopPoints: [], lines: [{ ...shuttle, departures: [departure] }] } } } };
};
const memberOf = (type: string, parts = {}) => ({ community: { member: { __typename: type, ...parts } } });

// The third entry is the gateway's answer, the fourth what the caller should get. For `{ me: {} }`
// the missing `cards` first becomes `{}`, and only then can the list within it be added. With
// `BASE_SCHEDULE` a null time becomes `AT`, while with `REALTIME` it stays null.
it.each<[string, Operation<unknown, unknown>, object, object]>([
  ['an object that holds only a list', GetCardsGQL, { me: {} }, { me: { cards: { cards: [] } } }],
  ['the list in it', GetCardsGQL, { me: { cards: { cards: null } } }, { me: { cards: { cards: [] } } }],
  ['lists of a fragment', GetAddressesGQL, { me: { addresses: [{}] } }, { me: { addresses: [{ associations: [] }] } }],
  ['no list that may be null', GetTicketsGQL, { me: { tickets: { tickets: null } } }, { me: { tickets: { tickets: null } } }],
  ['lists of a matching type', GetMonthMemberCommunityGQL, memberOf('Member'), memberOf('Member', { serviceSubscriptions: [] })],
  ['no list of another type', GetMonthMemberCommunityGQL, memberOf('SimplifiedMember'), memberOf('SimplifiedMember')],
  ['the name as the code of a line without one', StopLinesGQL, lineAt({ name: 'Navette', code: null }), lineAt(shuttle)],
  ['the code as the name of a line without one', StopLinesGQL, lineAt({ name: '', code: 'Navette' }), lineAt(shuttle)],
  ['the planned time of an untracked vehicle', StopDetailsLinesGQL, callAt('BASE_SCHEDULE', null), callAt('BASE_SCHEDULE', AT)],
  ['no time for a tracked vehicle that skips the stop', StopDetailsLinesGQL, callAt('REALTIME', null), callAt('REALTIME', null)],
  ['nothing where the record is null', GetCardsGQL, { me: null }, { me: null }],
])('fills in missing parts of an answer: %s', async (_, operation, data, filled) => {
  // `fillGaps` comes first because it works on what the links behind it answer. It writes into the
  // data itself, so the expected value must be a separate object, or the comparison would always
  // succeed.
  const link = ApolloLink.from([fillGaps, new ApolloLink(() => of({ data: data }))]);
  const gateway = new Gateway({ default: { link, cache: new InMemoryCache() } });
  // With `no-cache` the answer doesn't pass through the cache, so the test sees what the link has
  // made of it.
  const answer = await gateway.send(operation, { fetchPolicy: 'no-cache' });
  expect(answer.data).toEqual(filled);
});
