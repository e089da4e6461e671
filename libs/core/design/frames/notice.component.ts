import { Component, input, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';

/** A warning on one line, with a link to more. The caller translates both texts. */
@Component({
  selector: 'app-notice',
  imports: [IconComponent],
  template: `
    <app-icon [icon]="icon" />
    <p>{{ text() }}</p>
    <button type="button" role="link" (click)="opened.emit()">{{ link() }}</button>
  `,
  styleUrl: './notice.component.scss',
})
export class NoticeComponent {
  readonly text = input.required<string>();
  readonly link = input.required<string>();

  readonly opened = output();

  protected readonly icon = IconEnum.FAS.faTriangleExclamation;
}
