import { TransferType } from '@core/api/schema.generated';
import { adjustValues } from './adjust-values';
import { chainOf } from './journey-chain';
import { aJourney, aSection } from './journey.fixture';

const { BSS_PUT_BACK, BSS_RENT, BSS_SECTIONS, ON_DEMAND_TRANSPORT, PUBLIC_TRANSPORT, STREET_NETWORK, WAITING } = TransferType;
const line = aSection({ transferType: PUBLIC_TRANSPORT });
const step = (transferType: TransferType) => aSection({ transferType });
const walk = (duration: number) => aSection({ transferType: STREET_NETWORK, duration });

it.each([
  ['walk line', [walk(501), line, walk(500)]],
  ['line walk line', [line, walk(60), line]],
  ['line onDemand mode', [line, step(WAITING), step(ON_DEMAND_TRANSPORT), aSection({ code: '' })]],
  ['bike line bike', [step(BSS_SECTIONS), line, step(BSS_RENT), walk(600), step(BSS_PUT_BACK)]],
  ['line line line line line', [walk(600), line, walk(60), line, line, line, walk(60), line]],
])('shows %s', (chain, sections) => {
  const journey = adjustValues(aJourney({ sections })) as Parameters<typeof chainOf>[0];
  expect(chainOf(journey).map(({ kind }) => kind)).toEqual(chain.split(' '));
});
