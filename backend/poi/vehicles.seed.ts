/*
 * Computes 24 scooters and taxis from the given time with nothing stored: each varying property
 * asks chance() with a text of vehicle, property and half-hour period, so calls within one period
 * ask the same.
 */
import type { DynamicDataScooter, DynamicDataTaxi, Vehicle } from '../schema.generated.ts';
import { HOUR } from '../timetable/town-time.ts';
import { chance } from '../town/chance.ts';
import { toPosition } from '../town/ground.ts';

const STANDS_FOR = HOUR / 2;

/** Free-floating scooters and taxis. Each changes its place after a while. */
export function vehiclesAt(now: number): Omit<Vehicle, 'distance'>[] {
  return Array.from({ length: 24 }, (_, number) => {
    const isTaxi = number % 4 === 3;
    const id = `${isTaxi ? 'taxi' : 'scooter'}:ostrel:${number + 1}`;
    // Adding chance(id) before rounding down gives each vehicle its own moment of change, so they
    // don't all jump together. With an offset of 0.3, the period turns at 10.7 instead of 11.
    const luck = (what: string) => chance(`${id} ${what} ${Math.floor(now / STANDS_FOR + chance(id))}`);
    const taxi: DynamicDataTaxi = { isAvailable: luck('free') > 0.3, taxiConstructor: 'Berline', taxiColor: 'Noir' };
    const scooter: DynamicDataScooter = {
      isAvailable: luck('free') > 0.2,
      hasHelmetBox: true,
      hasHelmet: luck('helmet') > 0.1,
      maxSpeed: 45,
      licencePlate: `OS-${100 + number}-PL`,
      battery: Math.round(15 + 85 * luck('battery')),
    };
    return {
      id,
      coord: toPosition([(luck('east') - 0.5) * 4000, (luck('north') - 0.5) * 4000]),
      vehicleType: isTaxi ? 'taxi' : 'scooter',
      service: null,
      data: isTaxi ? { __typename: 'DynamicDataTaxi', ...taxi } : { __typename: 'DynamicDataScooter', ...scooter },
    };
  });
}
