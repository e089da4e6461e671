/*
 * Lists the passenger's communities and leads to the pages and sheets for opening, creating or
 * joining one. The list comes from a single loader, which is run again when the outcome of a
 * change is known or the page is seen again. Joining passes through two sheets: the scanner hands
 * its text to this page, which has it checked and then opens the confirmation with the link and
 * the sender's details. Nothing is accepted here.
 */
import { Component, computed, inject } from '@angular/core';
import { DsAccountEmptyComponent } from '@core/design/account/account-empty.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { SCANNER } from '@core/design/scanner/qrcode-scanner.sheet';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { withParams } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { COMMUNITY_CONFIRMATION } from './community-confirmation.sheet';
import { communityLink, createCommunityLink } from './community-links';
import { InvitationsService } from './invitations.service';

/** The passenger's communities on this network, with buttons to create or join another one. */
@Component({
  selector: 'app-my-communities',
  imports: [
    DsAccountEmptyComponent,
    DsButtonComponent,
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
    LoadedComponent,
    TranslatePipe,
  ],
  templateUrl: './my-communities.page.html',
  styleUrl: './communities.scss',
  styles: `
    .ways {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--s12);
      margin-top: var(--s24);
    }
  `,
})
export class MyCommunitiesPage {
  private readonly users = inject(UserService);
  private readonly invitations = inject(InvitationsService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);

  protected readonly icons = IconEnum;
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_HELLO;
  /**
   * The loader is tied to the current passenger. If getCommunities returns nothing, the value is
   * undefined rather than an empty list.
   */
  protected readonly answer = loaded(thisPassenger(), async () => {
    // This has to come first: asking for the communities before the record is ready could miss
    // them.
    await this.users.getReady(); // communities are stored in the record
    return (await this.users.getCommunities())?.communities;
  });
  /**
   * Empty while nothing is loaded as well as when there are no communities, so only answer can
   * tell these cases apart.
   */
  protected readonly communities = computed(() => this.answer.value() ?? []);

  constructor() {
    // Joining, creating or leaving may end after its sheet or page has closed, so the list is
    // loaded again once the result is certain.
    whenOutcomeKnown(() => this.answer.refresh());
    whenSeenAgain(this.answer.catchUp); // communities may have been renamed or deleted
  }

  protected open(idCommunity: string): void {
    void this.pages.open(withParams(communityLink, { idCommunity }), {});
  }

  protected create(): void {
    void this.pages.open(createCommunityLink, {});
  }

  protected async join(): Promise<void> {
    // The arrow function keeps this bound to the page and returns the promise of follow to the
    // scanner.
    await this.modals.open(SCANNER, { getQrData: (text) => this.follow(text) });
  }

  /**
   * Handles whatever the scanner has read, which can be any QR code at all.
   */
  private async follow(text: string): Promise<void> {
    const invitation = this.invitations.read(text);
    // A null means that the text is no invitation or that its link leads outside the community
    // address. The passenger gets a toast, and the confirmation never opens with such a link.
    if (!invitation) return this.toaster.enabled({ content: 'communities.invite.qrCode.invalid' });
    const { value: invitationLink, invitationInformations } = invitation;
    await this.modals.open(COMMUNITY_CONFIRMATION, { invitationLink, invitationInformations });
  }
}
