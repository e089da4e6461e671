import { Component, computed } from '@angular/core';
import { IconComponent } from '@core/design/icons/icon.component';
import { HomeCtaComponent } from '@core/home/call-to-action/cta.component';
import { HomeWeatherComponent } from '@core/home/weather/weather.component';
import { HeaderHomeComponent } from '@core/shell/headers/header-home.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { HomePageBase } from './home-page.base';
import { HomeWidgetsComponent } from './home-widgets.component';

/** Home page for editions that sell tickets only on some networks: on the others, the tickets aren't shown. */
@Component({
  selector: 'app-home',
  imports: [
    HeaderHomeComponent,
    HomeCtaComponent,
    HomeWeatherComponent,
    IconComponent,
    IonContent,
    HomeWidgetsComponent,
    TranslatePipe,
  ],
  templateUrl: './home.page.html',
  styleUrl: './home.page.scss',
})
export class HomePage extends HomePageBase {
  /** In an A/B test, the widget "tickets" is called "ticketsB". */
  protected readonly ticketsPlace = computed(() =>
    this.network()?.shops?.length ? (this.widgets()['tickets'] ?? this.widgets()['ticketsB']) : undefined,
  );
}
