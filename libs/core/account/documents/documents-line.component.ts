/*
 * Draws one sent document as a line with icon, name, date and state, which computed signals derive
 * from the `document` input. An expiration date in the past outranks the status: an accepted
 * document that has run out shows as expired, not as accepted.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DocumentStatus, DocumentType } from '@core/api/schema.generated';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { followToday } from '@core/foundation/language/today.base';
import type { UserDocument } from '@core/foundation/passenger/user-state';
import { documentName } from './document-sides';

const { FAR, FAS, FAC, DOCUMENTS } = IconEnum;

/**
 * Types without an entry get the plain file icon in `icon`.
 */
const ICONS: Partial<Record<DocumentType, Icon>> = {
  [DocumentType.DRIVER_LICENSE]: FAR.faCar,
  [DocumentType.PASSPORT]: FAS.faUser,
  [DocumentType.SELFIE_ID_CARD]: FAS.faUser,
};

/**
 * A complete record, not a partial one: a status added to `DocumentStatus` doesn't compile until
 * it has a colour here.
 */
const COLORS: Record<DocumentStatus, string> = {
  [DocumentStatus.NEW]: 'var(--yd-mobility-pending)',
  [DocumentStatus.ACCEPTED]: 'var(--yd-valid)',
  [DocumentStatus.REFUSED]: 'var(--yd-invalid)',
};

/** A document that was sent, with its state. */
@Component({
  selector: 'app-documents-line',
  imports: [IconComponent, TranslatePipe, WrittenDatePipe],
  template: `
    <app-icon class="kind" [icon]="icon()" />
    <span class="name">
      {{ name() | translate }}
      <small> - {{ document().createdAt | writtenDate: 'dd/MM/yy' }}</small>
    </span>
    <span class="state" [style.color]="state().color"><app-icon [icon]="state().icon" />{{ state().text | translate }}</span>
  `,
  styleUrl: './documents-line.component.scss',
  host: { '[style.background]': 'background()' },
})
export class DocumentsLineComponent {
  readonly document = input.required<UserDocument>();
  readonly background = input<string | null>();

  protected readonly icon = computed(() => ICONS[this.document().config.type] ?? FAR.faFileAlt);
  protected readonly name = computed(() => documentName(this.document().config.type));
  private readonly today = followToday();
  protected readonly state = computed(() => {
    // The value isn't used. Reading it makes `state` depend on the signal, because `Date.now()`
    // can't trigger a new computation: without this line, a document that expires while it is
    // shown would keep its old state.
    this.today();
    const { expirationDate, status } = this.document();
    // Without a date, the document doesn't expire. A date that can't be parsed gives NaN, which is
    // not less than now, so the status is shown then too.
    const isExpired = !!expirationDate && Date.parse(expirationDate) < Date.now();
    return isExpired
      ? { icon: FAC.DEACTIVATE_CARD, text: 'account.document.expired', color: 'var(--yd-error)' }
      : { icon: DOCUMENTS[status], text: `account.document.${status}`, color: COLORS[status] };
  });
}
