import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import type { HomeWidget } from './home-widget';

@Service()
export class WidgetService {
  private readonly config = inject(ConfigService);

  getWidgetList(): HomeWidget[] {
    return this.config.getConfig('home.widgets.items');
  }
}
