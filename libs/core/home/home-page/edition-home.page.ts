/*
 * Completes HomePageBase, which holds the state and the lifecycle of the page, with a template and
 * the one member it leaves open: the place of the tickets.
 */
import { Component, computed } from '@angular/core';
import { IconComponent } from '@core/design/icons/icon.component';
import { HomeCtaComponent } from '@core/home/call-to-action/cta.component';
import { HomeWeatherComponent } from '@core/home/weather/weather.component';
import { HeaderHomeComponent } from '@core/shell/headers/header-home.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { HomePageBase } from './home-page.base';
import { HomeWidgetsComponent } from './home-widgets.component';

/** Home page for editions that show tickets on all networks, also on those without a shop. */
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
export class EditionHomePage extends HomePageBase {
  /**
   * Undefined if the passenger hasn't chosen the tickets, which leaves them out; 0 is a valid
   * place. Follows the widgets signal, so a new choice moves them at once.
   */
  protected readonly ticketsPlace = computed(() => this.widgets()['tickets']);
}
