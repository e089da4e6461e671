/*
 * A stop counts as accessible only if it has at least one platform and each platform has boarding
 * or accessibility equipment: an elevator alone isn't enough.
 */
import { Equipment } from '@core/api/schema.generated';
import { isStopAreaAccessible } from './wheelchair-access';

const { WHEELCHAIR_BOARDING, WHEELCHAIR_ACCESSIBILITY, ELEVATOR } = Equipment;

it.each([
  [[[WHEELCHAIR_BOARDING], [ELEVATOR, WHEELCHAIR_ACCESSIBILITY]], true],
  [[[WHEELCHAIR_BOARDING], []], false],
  [[[ELEVATOR]], false],
  [[], false],
])('calls a stop with the equipment %j accessible by wheelchair: %s', (points, accessible) => {
  expect(isStopAreaAccessible({ stopPoints: points.map((equipments) => ({ equipments })) })).toBe(accessible);
});
