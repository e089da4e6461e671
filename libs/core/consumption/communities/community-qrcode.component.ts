/*
 * Obtains an invitation for the given community and shows its text as a code. The title and
 * explanation don't depend on the request, so they appear at once, while a square placeholder
 * stands where the code will be. If the request fails, the `failed` class adds space around what
 * takes its place.
 */
import { Component, inject, input } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { TextCodeComponent } from '@core/tickets/codes/text-code.component';
import { TranslatePipe } from '@ngx-translate/core';
import type { Community } from './community.service';
import { InvitationsService } from './invitations.service';

/** A QR code with an invitation. Each invitation lets one passenger in, so every opening creates a new one. */
@Component({
  selector: 'app-community-qrcode',
  imports: [LoadedComponent, ModalComponent, TextCodeComponent, TranslatePipe],
  template: `
    <app-modal>
      <h1>{{ 'communities.invite.qrCode.modal.title' | translate }}{{ community().name }}</h1>
      <p>{{ 'communities.invite.qrCode.modal.text' | translate }}</p>
      <app-loaded [class.failed]="text.state() === 'failed'" [of]="text">
        <div class="place is-loading" places></div>
        <app-text-code [label]="'communities.invite.qrCode.title' | translate" [text]="text.value()" />
      </app-loaded>
    </app-modal>
  `,
  styles: `
    h1,
    p {
      margin: var(--s24) var(--s16) 0;
      overflow-wrap: anywhere;
    }
    p {
      margin-top: var(--s8);
    }
    .failed {
      padding: var(--s24) var(--s16) var(--s32);
    }
    .place {
      width: 80%;
      margin: var(--s24) auto var(--s32);
      aspect-ratio: 1;
      border-radius: var(--yd-radius);
    }
  `,
})
export class CommunityQrcodeComponent {
  private readonly invitations = inject(InvitationsService);

  /**
   * Id and name suffice, which is just what the invitation page has at hand.
   */
  readonly community = input.required<Pick<Community, 'id' | 'name'>>();

  /**
   * Loading has an effect here: `create` makes an invitation instead of reading an existing one.
   * Adding a refresh when the app is seen again, as the pages do, would therefore make a further
   * invitation. The first function returns only the id, so the load is tied to the community and
   * not to its name.
   */
  protected readonly text = loaded(
    () => this.community().id,
    () => this.invitations.create(this.community()),
  );
}
