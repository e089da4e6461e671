import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { HomeWidget } from './home-widget';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** By name, the place of each selected widget; 0 is one too. */
export type WidgetPlaces = Partial<Record<string, number>>;

/** Which widgets the passenger wants on the home page, and where. */
@Service()
export class WidgetService {
  private readonly config = inject(ConfigService);
  private readonly localDb = inject(LocalDbService);

  /** Copies, so that a marked or moved widget doesn't change the configuration. */
  getWidgetList(): HomeWidget[] {
    return this.config.getConfig('home.widgets.items').map((widget) => ({ ...widget }));
  }

  getWidgetEnabled(): boolean {
    return this.config.getConfig('home.widgets.enabled');
  }

  /** As stored, with what the edition has got since. */
  async getComputedWidgets(): Promise<HomeWidget[]> {
    const configured = this.getWidgetList();
    if (!this.getWidgetEnabled()) return configured;
    const stored = await this.read();
    const missing = configured.filter(({ id }) => !stored.some((widget) => widget.id === id));
    if (!missing.length) return stored;
    const all = [...stored, ...missing];
    await this.store(all);
    return all;
  }

  async getWidgets(): Promise<WidgetPlaces> {
    const widgets = await this.getComputedWidgets();
    return Object.fromEntries(widgets.filter((widget) => widget.isSelectedElement).map(({ name, position }) => [name, position]));
  }

  /** An unreadable list counts as none. */
  async read(): Promise<HomeWidget[]> {
    return (await this.localDb.get<HomeWidget[]>(STORE, keys.WIDGETS).catch(() => null)) ?? [];
  }

  async store(widgets: HomeWidget[]): Promise<void> {
    await this.localDb.set(STORE, keys.WIDGETS, widgets);
  }
}
