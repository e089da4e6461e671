import { Component, inject, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { mapLink } from '@core/map/map-page/map-link';
import { TranslatePipe } from '@ngx-translate/core';

/** The ways into the planner. */
@Component({
  selector: 'app-home-cta',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button type="button" class="planner" (click)="openPlanner()">
      <app-icon [icon]="iconEnum.FAR.faRoute" [style.color]="color()" />
      <span>{{ 'home.goItinerary' | translate }}</span>
      <app-icon [icon]="iconEnum.FAS.faArrowRight" [style.color]="color()" />
    </button>
  `,
  styles: `
    :host {
      display: block;
      border-radius: var(--yd-radius);
      background: var(--yd-carding);
      box-shadow: var(--card-shadow);
      color: var(--yd-carding-content);
    }
    .planner {
      display: flex;
      align-items: center;
      gap: 16px;
      width: 100%;
      min-height: 56px;
      padding: 8px 16px;
      font-size: var(--t20);
      font-weight: 900;
      text-align: left;
    }
    span {
      flex: 1;
    }
    app-icon {
      font-size: 28px;
    }
  `,
})
export class HomeCtaComponent {
  private readonly pages = inject(PagesService);

  protected readonly iconEnum = IconEnum;

  /** The page is in view. */
  readonly inScreen = input(false);
  readonly color = input('var(--yd-cta-icon)');

  protected async openPlanner(): Promise<void> {
    await this.pages.open(mapLink, {});
  }
}
