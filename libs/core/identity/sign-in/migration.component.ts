import { Component, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';

/** Tells the owner of an account from the former app that they get a mail to choose a new password. */
@Component({
  selector: 'app-migration',
  imports: [DsButtonComponent, TranslatePipe],
  template: `
    <h2>{{ 'migration.title' | translate }}</h2>
    <p [innerHTML]="'migration.text' | translate"></p>
    <app-ds-button
      imagePosition="left"
      background="var(--yd-button)"
      [text]="'migration.button' | translate"
      [imageUrl]="backIcon"
      (clickElement)="goToLogin.emit()"
    />
  `,
  styles: `
    h2 {
      margin: 0 0 8px;
    }
    p {
      margin: 0 0 24px;
    }
  `,
})
export class MigrationComponent {
  readonly goToLogin = output();
  protected readonly backIcon = IconEnum.FAS.fasArrowLeft;
}
