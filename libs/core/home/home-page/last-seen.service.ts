import { inject, Service } from '@angular/core';
import { EnvService } from '@core/foundation/environment/env.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { WidgetService, type WidgetPlaces } from '@core/home/widgets/widget.service';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** Each widget, and the lists of lines and stops, keeps what it needs to stand at once. */
export type SeenPart = 'logo' | 'name' | 'weather' | 'variant' | 'nearest' | 'favorites' | 'favoriteCounts' | 'travelTimes';

interface Seen {
  value: unknown;
  /** When it was kept, in milliseconds. */
  at: number;
}

interface SeenRecord {
  /** Whose it is; a visitor has no id. */
  passengerId?: string;
  networkId?: string;
  /** The version of the app that kept it: another one may write its parts otherwise. */
  version?: string;
  parts: Partial<Record<SeenPart, Seen>>;
}

/** What the home page showed last: there at the next start, for the same passenger on the same network, until the sign-out. */
@Service()
export class LastSeenService {
  private readonly localDb = inject(LocalDbService);
  private readonly env = inject(EnvService);
  private readonly widgetList = inject(WidgetService);
  private readonly passenger = thisPassenger();
  private readonly network = inject(NetworkService).current;

  private record: SeenRecord = { parts: {} };
  /** The widgets of this start. */
  widgets: WidgetPlaces = {};

  /** Before the first page, which then needs to wait for nothing. */
  async read(): Promise<void> {
    const [record, widgets] = await Promise.all([
      this.localDb.get<SeenRecord>(STORE, keys.HOME).catch(() => null),
      this.widgetList.getWidgets(),
    ]);
    if (record) this.record = record;
    this.widgets = widgets;
  }

  /** Nothing when it is older, or somebody else's. */
  get<T>(part: SeenPart, maxAgeMs = Infinity): T | undefined {
    const seen = this.isOurs() ? this.record.parts[part] : undefined;
    return seen && !isOlderThan(seen.at, maxAgeMs) ? (seen.value as T) : undefined;
  }

  keep(part: SeenPart, value: unknown): void {
    const former = this.isOurs() ? this.record.parts : {};
    this.record = { ...this.owner(), parts: { ...former, [part]: { value, at: Date.now() } } };
    void this.localDb.set(STORE, keys.HOME, this.record);
  }

  private isOurs(): boolean {
    const { passengerId, networkId, version } = this.owner();
    return this.record.passengerId === passengerId && this.record.networkId === networkId && this.record.version === version;
  }

  private owner(): Omit<SeenRecord, 'parts'> {
    return { passengerId: this.passenger()?.id, networkId: this.network()?.id, version: this.env.getEnv().version };
  }
}
