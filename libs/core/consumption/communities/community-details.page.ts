/*
 * Loads one community and derives from it what the passenger may do there. Their role isn't handed
 * in: it is found by looking for their own id among the loaded members, so the permissions follow
 * each new answer. Deleting and leaving take two steps, a toast that asks and a busy method that
 * sends, and both finish in `end`, which makes the change and returns to the list.
 */
import { Component, computed, inject, input } from '@angular/core';
import { DsAccountCardComponent } from '@core/design/account/account-card.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService, type Change } from '@core/foundation/connectivity/changes.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { withParams } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { escapeHtml } from '@core/foundation/toasts/escape-html';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { communitiesLink, inviteMemberLink, memberLink, renameCommunityLink } from './community-links';
import { CommunityRoleLabel } from './community-role-label';
import { CommunityService, type CommunityMember } from './community.service';
import { askToLeave, TOLD } from './leaving-toast';
import { MemberPictureComponent } from './member-picture.component';

const { ADMIN, CO_ADMIN } = CommunityRoleLabel;

/** The members of a community, and buttons to invite others, rename, leave or delete it. */
@Component({
  selector: 'app-community-details',
  imports: [
    DsAccountCardComponent,
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
    LoadedComponent,
    MemberPictureComponent,
    TranslatePipe,
  ],
  templateUrl: './community-details.page.html',
  styleUrl: './communities.scss',
  styles: `
    .name {
      display: flex;
      gap: var(--s12);
      align-items: baseline;
      justify-content: space-between;
      margin-bottom: var(--s16);
    }
    .actions {
      margin-top: var(--s24);
    }
  `,
})
export class CommunityDetailsPage {
  private readonly communities = inject(CommunityService);
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly i18n = inject(I18nService);
  private readonly zibo = inject(ConfigService).getConfig('global.image.zibo');
  private readonly passenger = thisPassenger();
  protected readonly userId = inject(TokenStoreService).owner;

  readonly idCommunity = input.required<string>();

  protected readonly icons = IconEnum;
  /**
   * The request is described by the passenger and the community's id together, so it depends on
   * both signals; without a passenger there is nothing to describe. `id` comes after the spread,
   * so it is the community's id whatever fields the passenger has.
   */
  protected readonly answer = loaded(
    () => this.passenger() && { ...this.passenger(), id: this.idCommunity() },
    ({ id }) => this.communities.getCommunityById(id),
  );
  protected readonly community = this.answer.value;
  /**
   * Undefined while the members aren't loaded or if the passenger isn't among them; `isAdmin` and
   * `canInvite` are then false. The gateway's key is turned into the label that the pages compare:
   * `CO_ADMIN` becomes 'Co-admin communauté'.
   */
  protected readonly userRole = computed(() => {
    const me = this.community()?.members.find(({ userId }) => userId === this.userId());
    return me && CommunityRoleLabel[me.role];
  });
  protected readonly isAdmin = computed(() => this.userRole() === ADMIN);
  protected readonly canInvite = computed(() => this.isAdmin() || this.userRole() === CO_ADMIN);

  constructor() {
    // Others may change the members while this page stays open, so the community is read again on
    // both occasions.
    whenOutcomeKnown(() => this.answer.refresh());
    whenSeenAgain(this.answer.catchUp);
  }

  protected openMember({ id, userId }: CommunityMember): void {
    // Nothing opens for the passenger's own entry. The comparison needs `userId`, whereas the
    // address below needs `id`; the two aren't interchangeable.
    if (userId === this.userId()) return;
    const link = withParams(memberLink, { idCommunity: this.idCommunity(), idMember: id });
    // The role goes along as page data, so that the member's page needn't work it out from the
    // list of members.
    void this.pages.open(link, { userRole: this.userRole() });
  }

  protected invite(): void {
    const community = this.community();
    // Waits for the loaded community, because the invitation page takes id and name from here and
    // doesn't load them itself.
    if (community) void this.pages.open(inviteMemberLink, { community: { id: community.id, name: community.name } });
  }

  protected rename(): void {
    void this.pages.open(withParams(renameCommunityLink, { idCommunity: this.idCommunity() }), {});
  }

  protected delete(): void {
    // The arrow function puts the deletion off until the toast calls it. `void` marks that nobody
    // waits for the promise.
    this.toaster.enabled(askToLeave('communities.delete.confirm', this.zibo, () => void this.finishDelete()));
  }

  protected leave(): void {
    this.toaster.enabled(askToLeave('communities.member.leaveRequest', this.zibo, () => void this.finishLeave()));
  }

  protected readonly finishDelete = busy(() =>
    this.end({
      send: () => this.communities.deleteCommunity(this.idCommunity()),
      done: { ...TOLD, content: 'communities.delete.deleted' },
      failed: { content: 'communities.delete.failed' },
    }),
  );

  protected readonly finishLeave = busy(async () => {
    // Id and text are prepared before the request, while the passenger is still a member: once
    // they have left, the community may no longer be readable.
    const userId = this.userId();
    // The name is free text from a user, so it is escaped before it joins the message: `<b>` then
    // appears as characters instead of becoming markup. As the name has to be appended, the toast
    // gets translated text here rather than a key.
    const content = this.i18n.instant('communities.member.leaveConfirm') + escapeHtml(this.community()?.name ?? '');
    // Without an own id there is nobody to remove, so no request is sent.
    if (!userId) return;
    await this.end({
      send: () => this.communities.deleteMemberFromCommunity(this.idCommunity(), userId),
      done: { ...TOLD, content },
      failed: { content: 'communities.member.notLeft' },
    });
  });

  /**
   * Makes a change after which the passenger is no longer in the community. Leaves the page even if the outcome is unknown, since
   * the community may be gone.
   */
  private async end(change: Pick<Change, 'send' | 'done' | 'failed'>): Promise<void> {
    // Both are read before the request: `look` may run later and must still ask about this
    // community, and `isHere` has to follow the page from the start.
    const [isHere, id] = [this.pages.followPage(), this.idCommunity()];
    // The check asks whether the community is missing from the passenger's own list. That holds
    // after a deletion as well as after leaving, so one `look` serves both. It is added here,
    // after the spread, and callers can't replace it.
    await this.changes.make({ ...change, what: `end of community ${id}`, look: async () => !(await this.communities.isIn(id)) });
    if (isHere()) await this.pages.open(communitiesLink, {}, { direction: 'back' });
  }
}
