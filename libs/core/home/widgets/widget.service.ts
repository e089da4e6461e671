import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { HomeWidget } from './home-widget';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** Position of each chosen widget by its name. The first one may be 0. */
export type WidgetPlaces = Partial<Record<string, number>>;

/** The passenger's choice and order of widgets on the home page. */
@Service()
export class WidgetService {
  private readonly config = inject(ConfigService);
  private readonly localDb = inject(LocalDbService);

  /** The widgets that the edition configures, as copies, so that changes don't reach the configuration. */
  getWidgetList(): HomeWidget[] {
    return this.config.getConfig('home.widgets.items').map((widget) => ({ ...widget }));
  }

  getWidgetEnabled(): boolean {
    return this.config.getConfig('home.widgets.enabled');
  }

  /** The stored widgets, with those that the edition has added since. */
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

  /** The stored widgets. Empty if there are none or they can't be read. */
  async read(): Promise<HomeWidget[]> {
    return (await this.localDb.get<HomeWidget[]>(STORE, keys.WIDGETS).catch(() => null)) ?? [];
  }

  async store(widgets: HomeWidget[]): Promise<void> {
    await this.localDb.set(STORE, keys.WIDGETS, widgets);
  }
}
