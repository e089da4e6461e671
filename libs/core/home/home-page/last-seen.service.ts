import { inject, Service } from '@angular/core';
import { EnvService } from '@core/foundation/environment/env.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { WidgetService, type WidgetPlaces } from '@core/home/widgets/widget.service';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** Parts of the home page and of the timetable lists that are kept for the next start. */
export type SeenPart = 'logo' | 'name' | 'weather' | 'variant' | 'nearest' | 'favorites' | 'favoriteCounts' | 'travelTimes';

interface Seen {
  value: unknown;
  /** When the value was kept, in milliseconds since 1970. */
  at: number;
}

interface SeenRecord {
  /** Undefined for a visitor. */
  passengerId?: string;
  networkId?: string;
  /** Version of the app that wrote the record. Other versions ignore it, since their format may differ. */
  version?: string;
  parts: Partial<Record<SeenPart, Seen>>;
}

/**
 * Keeps what the home page shows, so that the next start has it at once. Only for the same passenger and network, and until the
 * sign-out.
 */
@Service()
export class LastSeenService {
  private readonly localDb = inject(LocalDbService);
  private readonly env = inject(EnvService);
  private readonly widgetList = inject(WidgetService);
  private readonly passenger = thisPassenger();
  private readonly network = inject(NetworkService).current;

  private record: SeenRecord = { parts: {} };
  /** Positions of the chosen widgets, as read at the start. */
  widgets: WidgetPlaces = {};

  /** Reads the stored record. Called before the first page opens, which can then read it synchronously. */
  async read(): Promise<void> {
    const [record, widgets] = await Promise.all([
      this.localDb.get<SeenRecord>(STORE, keys.HOME).catch(() => null),
      this.widgetList.getWidgets(),
    ]);
    if (record) this.record = record;
    this.widgets = widgets;
  }

  /** Returns a kept value. Undefined if it is older than `maxAgeMs`, or belongs to another passenger or network. */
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
