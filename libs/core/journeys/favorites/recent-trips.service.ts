import { inject, Service } from '@angular/core';
import { AddressMapType, type AddressMap, type Trip } from '@core/foundation/addresses/address-map';
import { inTurn } from '@core/foundation/loading/in-turn';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';

const { name: STORE, keys } = StorageKeys.DEFAULT;
const MOST = 3;

export type RecentTrip = Trip;

/** Whether two ends of a trip are the same place. "My position" always counts as the same one, wherever the passenger stood. */
export const isSamePlace = (a: AddressMap, b: AddressMap): boolean =>
  a.type === AddressMapType.Position || b.type === AddressMapType.Position
    ? a.type === b.type
    : !!a.coord && a.coord.join() === b.coord?.join();

export const isSameTrip = (a: Trip, b: Trip): boolean =>
  isSamePlace(a.departure, b.departure) && isSamePlace(a.arrival, b.arrival);

/** The last trips that the passenger has searched for, the newest first. */
@Service()
export class RecentTripsService {
  private readonly localDb = inject(LocalDbService);
  private readonly inTurn = inTurn();

  async loadRecentsTrips(): Promise<RecentTrip[]> {
    return (await this.localDb.get<RecentTrip[]>(STORE, keys.RECENT_TRIPS)) ?? [];
  }

  async addNewRecentTrips({ departure, arrival }: Trip): Promise<void> {
    const trip = { departure, arrival };
    await this.inTurn(async () => {
      const others = (await this.loadRecentsTrips()).filter((other) => !isSameTrip(other, trip));
      await this.localDb.set(STORE, keys.RECENT_TRIPS, [trip, ...others].slice(0, MOST));
    });
  }
}
