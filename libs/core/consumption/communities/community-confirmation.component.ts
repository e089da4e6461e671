/*
 * Presents an invitation to a community and carries out the answer. Refusing just closes the
 * sheet, while accepting hands a change to the changes service, described by how to send it, how
 * to look up its result and what to do once it is done. On success the sheet closes, the
 * community's page opens if the passenger is still waiting for it, and a toast confirms the entry.
 * The busy state of accepting drives the loader and blocks the refuse button meanwhile.
 */
import { Component, inject, input } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { withParams } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TranslatePipe } from '@ngx-translate/core';
import { communityLink } from './community-links';
import type { InvitationInformations } from './invitation';
import { CommunityService } from './community.service';
import { InvitationsService } from './invitations.service';

/** Shows who invites the passenger to a community, and asks for an answer. */
@Component({
  selector: 'app-community-confirmation',
  imports: [DsButtonComponent, ModalComponent, TranslatePipe],
  template: `
    <app-modal>
      <div class="sheet">
        <img alt="" [src]="zibo.ZIBO_FRIENDS" />
        <h1>{{ 'communities.confirmation.title' | translate }}</h1>
        <p>
          <b>{{ invitationInformations().firstName }} {{ invitationInformations().lastName }}</b
          >{{ 'communities.confirmation.text1' | translate }}
        </p>
        <p>{{ 'communities.confirmation.text2' | translate }}</p>
        <p>{{ 'communities.confirmation.text3' | translate }}</p>
        <div class="answers">
          <app-ds-button
            background="var(--yd-white)"
            textColor="var(--yd-primary)"
            [text]="'communities.confirmation.refuse' | translate"
            [disabled]="accept.isBusy()"
            (clickElement)="refuse()"
          />
          <app-ds-button
            background="var(--yd-button)"
            [text]="'communities.confirmation.accept' | translate"
            [hasLoader]="accept.isBusy()"
            (clickElement)="accept()"
          />
        </div>
      </div>
    </app-modal>
  `,
  styles: `
    .sheet {
      padding: var(--s24) var(--s16) var(--s32);
    }
    img {
      display: block;
      height: 150px;
      margin: 0 auto var(--s16);
    }
    p {
      margin: var(--s12) 0 0;
      overflow-wrap: anywhere;
    }
    .answers {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--s12);
      margin-top: var(--s24);
    }
  `,
})
export class CommunityConfirmationComponent {
  private readonly invitations = inject(InvitationsService);
  private readonly communities = inject(CommunityService);
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly sheet = thisSheet();

  /**
   * Identifies the invitation when it is accepted. The details in the next input serve for display
   * and supply the community's id.
   */
  readonly invitationLink = input.required<string>();
  readonly invitationInformations = input.required<InvitationInformations>();

  protected readonly zibo = inject(ConfigService).getConfig('global.image.zibo');

  /**
   * Sends nothing to the backend, so the invitation isn't declined there.
   */
  protected refuse(): void {
    void this.sheet.close();
  }

  protected readonly accept = busy(async () => {
    // Has to be taken before the request starts, because it is the passenger's page at this moment
    // that done() later compares with.
    const isHere = this.pages.followPage();
    // Renamed because the shorthand below passes it to withParams under the key idCommunity.
    const { communityId: idCommunity } = this.invitationInformations();
    await this.changes.make({
      what: `entry into community ${idCommunity}`,
      send: () => this.invitations.accept(this.invitationLink()),
      // Checks membership by community id, independently of the invitation link that send uses.
      look: () => this.communities.isIn(idCommunity),
      done: async () => {
        // Must be worked out before the close below, after which the sheet would no longer count
        // as open. It is false if the passenger has moved to another page or dismissed the sheet
        // while the request ran.
        const isAwaited = isHere() && this.sheet.isOpen();
        await this.sheet.close();
        // Skipped when nobody is waiting, so a late answer doesn't pull the passenger away from
        // another page. The toast below appears in both cases, and after the navigation if there
        // is one.
        if (isAwaited) await this.pages.open(withParams(communityLink, { idCommunity }), {});
        this.toaster.enabled({
          id: 'confirm-invitation',
          type: ToastType.CONFIRM,
          priority: 2,
          time: 5000,
          image: this.zibo.ZIBO_OK,
          content: 'communities.invite.qrCode.confirm',
        });
      },
      failed: { content: 'communities.confirmation.failed' }, // the invitation may still be valid
    });
  });
}
