import { readDeepLink } from './deep-link';

const returned = (page: string, id: string) => ({ commands: [page], state: { service: { id } } });

it.each([
  ['plume://external-payments-success?serviceId=vendure:ydv2-ostrel', returned('success', 'vendure:ydv2-ostrel')],
  ['plume://external-payments-error?state=3&serviceId=a%3Ab&x=1', returned('failed', 'a%3Ab')],
  ['plume://external-payments-success?other=1', null],
  ['plume://home', { commands: ['home'] }],
  ['plume://schedules/Line?from=mail', { commands: ['schedules', 'Line'] }],
  ['plume://', { commands: [] }],
  ['home', null],
  ['', null],
])('%s leads to %j', (url, target) => expect(readDeepLink(url)).toEqual(target));
