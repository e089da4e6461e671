import { Component, computed } from '@angular/core';
import { IconComponent } from '@core/design/icons/icon.component';
import { HomeCtaComponent } from '@core/home/call-to-action/cta.component';
import { HomeWeatherComponent } from '@core/home/weather/weather.component';
import { HeaderHomeComponent } from '@core/shell/headers/header-home.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { HomePageBase } from './home-page.base';
import { HomeWidgetsComponent } from './home-widgets.component';

/** For editions that sell tickets on some networks only: elsewhere they have no place on the page. */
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
  /** "ticketsB" is its name in a test of two variants. */
  protected readonly ticketsPlace = computed(() =>
    this.network()?.shops?.length ? (this.widgets()['tickets'] ?? this.widgets()['ticketsB']) : undefined,
  );
}
