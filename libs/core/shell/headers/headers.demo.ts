/*
 * Lays out the headers of this folder in labelled sections, one for each state worth seeing: over
 * tabs, with a long title, with a picture, for home, for a stop, for a line and while loading. The
 * inputs are fixed sample values, apart from the current network, which comes from NetworkService.
 * Two sections react to the user. Going back in the second one runs countBack, and the new value
 * of backs appears in its status paragraph, while scrolling the line section sets isScrolled,
 * which the template hands on to the header.
 */
import { Component, inject, signal } from '@angular/core';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { NetworkService } from '@core/foundation/network/network.service';
import { HeaderDetailScheduleComponent } from './header-detail-schedule.component';
import { HeaderHelpButtonComponent } from './header-help-button.component';
import { HeaderHomeComponent } from './header-home.component';
import { HeaderPageClassicComponent } from './header-page-classic.component';

/**
 * The line section scrolls because its 500px card stands in a 200px box with overflow. Its handler
 * compares scrollTop with 20, so 20 still counts as unscrolled and 21 as scrolled. The relative
 * position and z-index of .full keep absolutely positioned and stacked content inside its own box.
 */
@Component({
  selector: 'app-headers-demo',
  imports: [
    DsTabsComponent,
    HeaderDetailScheduleComponent,
    HeaderHelpButtonComponent,
    HeaderHomeComponent,
    HeaderPageClassicComponent,
  ],
  template: `
    <section>
      <h2>Page, over tabs</h2>
      <app-header-page-classic title="Mes titres" surtitle="Boutique" surtitleCategory="bus & tram" backTo="back">
        <app-header-help-button />
      </app-header-page-classic>
      <app-ds-tabs [tabs]="tabs" [withRadius]="true" />
    </section>
    <section>
      <h2>Page, long title and a subtitle</h2>
      <app-header-page-classic
        title="Mes informations personnelles et celles de ma famille"
        subtitle="Dernière mise à jour hier"
        [callbackRedirect]="countBack"
      />
      <p role="status">{{ backs() }}</p>
    </section>
    <section>
      <h2>Page with a picture</h2>
      <app-header-page-classic title="Horaires" urlImage="libs/core/assets/images/zibo/zibo-schedule.svg" />
    </section>
    <section>
      <h2>Home</h2>
      <app-header-home [currentNetwork]="network()" />
    </section>
    <section>
      <h2>Stop</h2>
      <div class="full">
        <app-header-detail-schedule type="stop" titleSchedule="Hôtel de Ville" />
        <div class="card">Sur la carte</div>
      </div>
    </section>
    <section>
      <h2>Line: scroll it</h2>
      <div class="full" data-testid="line-page" (scroll)="isScrolled.set($any($event.target).scrollTop > 20)">
        <app-header-detail-schedule
          titleSchedule="Ligne C3"
          subtitleSchedule="Direction Université Bibliothèque"
          backgroundColor="#d6246e"
          textColor="ffffff"
          [withAnimation]="true"
          [srolledHeader]="isScrolled()"
        />
        <div class="card tall">Sur la carte</div>
      </div>
    </section>
    <section>
      <h2>Line, loading</h2>
      <div class="full">
        <app-header-detail-schedule titleSchedule="Ligne A" backgroundColor="#ffd400" textColor="000000" [isLoading]="true" />
        <div class="card">Sur la carte</div>
      </div>
    </section>
  `,
  styles: `
    .full {
      position: relative;
      z-index: 0;
      height: 200px;
      overflow: auto;
      background: var(--yd-back);
    }
    .card {
      margin: 0 16px;
      padding: 24px;
    }
    .tall {
      height: 500px;
    }
  `,
})
export class HeadersDemo {
  protected readonly network = inject(NetworkService).current;
  protected readonly isScrolled = signal(false);
  protected readonly backs = signal(0);
  /**
   * An arrow function, because the header calls the callback it received without an object: with a
   * plain method, this would be lost there.
   */
  protected readonly countBack = () => this.backs.update((backs) => backs + 1);
  protected readonly tabs = [
    { id: 1, text: 'Acheter', active: false },
    { id: 2, text: 'Portefeuille', active: true },
    { id: 3, text: 'Valider', active: false },
  ];
}
