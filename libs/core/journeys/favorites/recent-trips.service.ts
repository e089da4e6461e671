import { inject, Service } from '@angular/core';
import { AddressMapType, type AddressMap, type Trip } from '@core/foundation/addresses/address-map';
import { inTurn } from '@core/foundation/loading/in-turn';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';

const { name: STORE, keys } = StorageKeys.DEFAULT;
const MOST = 3;

export type RecentTrip = Trip;

/** "My position" counts as the same place, wherever the passenger stood when it was used. */
export const isSamePlace = (a: AddressMap, b: AddressMap): boolean =>
  a.type === AddressMapType.Position || b.type === AddressMapType.Position
    ? a.type === b.type
    : !!a.coord && a.coord.join() === b.coord?.join();

export const isSameTrip = (a: Trip, b: Trip): boolean =>
  isSamePlace(a.departure, b.departure) && isSamePlace(a.arrival, b.arrival);

/** Where the passenger has last searched for a way, the newest first. */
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
