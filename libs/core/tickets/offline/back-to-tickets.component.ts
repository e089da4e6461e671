import { Component, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TranslatePipe } from '@ngx-translate/core';

/** A button that leads back to the list of tickets, for the screens that are shown in its place. */
@Component({
  selector: 'app-back-to-tickets',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button type="button" (click)="back.emit()">
      <app-icon [icon]="iconEnum.FAC.BTN_BEFORE" />
      {{ 'tickets.myTickets' | translate }}
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      gap: 8px;
      width: 100%;
      min-height: 44px;
      color: var(--yd-primary);
      font-size: var(--t14);
      font-weight: 700;
    }
  `,
})
export class BackToTicketsComponent {
  readonly back = output();
  protected readonly iconEnum = IconEnum;
}
