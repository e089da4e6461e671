/*
 * Loads a member and, independently, the passenger's own tickets and balance. What is shown or
 * allowed rests on two sources: the role handed over by the page that opened this one, and the
 * type of member that the gateway returns. Gifts go through sheets, after which all three loads
 * catch up. Changes of role and removals go through `ChangesService`, with a check that reads the
 * community anew.
 */
import { Component, computed, inject, input, linkedSignal, signal, viewChild } from '@angular/core';
import { CommunityRole, UpdateMemberRole } from '@core/api/schema.generated';
import { DsAccountCardComponent } from '@core/design/account/account-card.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { TRANSFER } from '@core/consumption/transfers/transfer.sheet';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { isSeveral } from '@core/foundation/language/is-several';
import { busy } from '@core/foundation/loading/busy.base';
import { type Loaded, loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { withParams } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { escapeHtml } from '@core/foundation/toasts/escape-html';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { JackpotStep } from '@core/payment/wallet/jackpot-step';
import { JACKPOT_TRANSFER } from '@core/payment/wallet/jackpot-transfer.sheet';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { canBeGiven } from '@core/tickets/rules/can-be-given';
import { myTickets } from '@core/tickets/ticketing/my-tickets.base';
import { IonContent } from '@ionic/angular/ion-content';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { memberConsumptionsLink, memberLink } from './community-links';
import { CommunityRoleLabel } from './community-role-label';
import { CommunityService } from './community.service';
import { askToLeave, TOLD } from './leaving-toast';
import { MemberPictureComponent } from './member-picture.component';

const { ADMIN, CO_ADMIN, MEMBER } = CommunityRoleLabel;

/** A member of a community. The passenger can give them tickets or money and, depending on roles, promote or remove them. */
@Component({
  selector: 'app-community-member',
  imports: [
    DsAccountCardComponent,
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
    IonToggle,
    LoadedComponent,
    MemberPictureComponent,
    PricePipe,
    TranslatePipe,
  ],
  templateUrl: './community-member.page.html',
  styleUrl: './communities.scss',
  styles: `
    .who {
      --size: 96px;
      display: grid;
      justify-items: center;
      gap: var(--s12);
      margin-bottom: var(--s24);
      text-align: center;
    }
    .card + .card {
      margin-top: var(--s12);
    }
    ion-toggle {
      width: 100%;
    }
  `,
})
export class CommunityMemberPage {
  private readonly communities = inject(CommunityService);
  private readonly users = inject(UserService);
  private readonly record = inject(UserRecordService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly nav = inject(NavController);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly i18n = inject(I18nService);
  private readonly config = inject(ConfigService);
  private readonly zibo = this.config.getConfig('global.image.zibo');
  private readonly passenger = thisPassenger();

  readonly idCommunity = input.required<string>();
  readonly idMember = input.required<string>();

  protected readonly icons = IconEnum;
  protected readonly isSeveral = isSeveral;
  /**
   * These switches also steer the loading: without `transferJackpot`, `getMember` is told to leave
   * out the member's balance and `loadJackpot` doesn't ask for the passenger's.
   */
  protected readonly configActionsMember = {
    transferTickets: this.config.getConfig('account.commus.transferTicket.enabled'),
    transferJackpot: this.config.getConfig('account.commus.transferJackpot.enabled'),
  };
  /**
   * Undefined until the first entry. It is a snapshot from the opening page and isn't updated by
   * later answers.
   */
  private readonly userRole = signal<CommunityRoleLabel | undefined>(undefined);
  private readonly picture = viewChild(MemberPictureComponent);

  /**
   * Depends on the passenger and both ids, so another member of the same community makes another
   * request.
   */
  protected readonly answer = loaded(
    () => this.passenger() && { ...this.passenger(), community: this.idCommunity(), member: this.idMember() },
    ({ community, member }) => this.communities.getMember(community, member, this.configActionsMember.transferJackpot),
  );
  /** Tickets and money that the passenger can give. They are loaded apart from the member, who shows without them. */
  protected readonly tickets = myTickets(() => this.configActionsMember.transferTickets);
  /**
   * The loaded value is a mere `true`, the sign that user and balance are ready. The amount itself
   * is read from the record, in `balance`.
   */
  protected readonly jackpot = loaded(this.passenger, () => this.loadJackpot());
  protected readonly community = this.answer.value;
  protected readonly member = computed(() => this.community()?.member);
  /**
   * The member with the details that only administrators get from the gateway. `userRole` isn't enough to expect them: that role
   * may have been withdrawn since the page was opened.
   */
  protected readonly whole = computed(() => {
    // The gateway answers with one of two types, and `__typename` tells them apart: a
    // `SimplifiedMember` gives undefined here, and so does a member that isn't loaded yet.
    const member = this.member();
    return member?.__typename === 'Member' ? member : undefined;
  });
  /**
   * Withheld from plain members even if the details have come. With an undefined role, the
   * gateway's answer alone decides.
   */
  protected readonly summary = computed(() => (this.userRole() === MEMBER ? undefined : this.whole()));
  /**
   * Unlike `summary`, this needs a known role: an undefined one gives false even with full
   * details.
   */
  protected readonly canFollow = computed(() => !!this.whole() && [ADMIN, CO_ADMIN].some((role) => role === this.userRole()));
  /**
   * An ADMIN may act on each member whose details have come, a CO_ADMIN only on plain members. For
   * a CO_ADMIN looking at another CO_ADMIN this is therefore false.
   */
  protected readonly canUserProcessAction = computed(() => {
    const member = this.whole();
    return !!member && (this.userRole() === ADMIN || (this.userRole() === CO_ADMIN && member.role === CommunityRole.MEMBER));
  });
  /**
   * Follows the loaded role, but `changeRole` can set it ahead of the gateway. The next member
   * that is loaded replaces the value set by hand.
   */
  protected readonly toggleRole = linkedSignal(() => this.member()?.role === CommunityRole.CO_ADMIN);
  protected readonly userHasTickets = computed(() => !!this.tickets.value()?.some(canBeGiven));
  /**
   * In hundredths, as the division in `giveMoney` shows. It is 0 as well while there is no record,
   * so 0 alone doesn't prove an empty wallet.
   */
  protected readonly balance = computed(() => this.record.current()?.walletBalance ?? 0);

  constructor() {
    whenOutcomeKnown(() => this.answer.refresh());
    whenSeenAgain(() => this.refresh());
  }

  ionViewWillEnter(): void {
    // Taken at each entry, since Ionic can show the same page again after the passenger's role has
    // changed.
    this.userRole.set(this.pages.enter(memberLink).userRole);
  }

  protected async giveTickets(): Promise<void> {
    const member = this.member();
    if (!member) return;
    // This test must precede the next one. `userHasTickets` is also false while the list isn't
    // loaded, so in the other order passengers would be told that they have nothing to give before
    // anybody knows.
    if (!this.tickets.value()) return this.askFor(this.tickets);
    if (!this.userHasTickets()) return this.forbid('communities.transfer.forbidden');
    // Reuses the picture that the component on this page has loaded, if there is one, so the sheet
    // gets it along with the member.
    const profilPicture = this.picture()?.picture.value();
    await this.modals.ask(TRANSFER, { specificUser: { ...member, profilPicture } });
    // Runs whatever the sheet has answered, because tickets given away have to disappear from the
    // list.
    this.refresh();
  }

  protected async giveMoney(): Promise<void> {
    const member = this.member();
    if (!member) return;
    // As with tickets, the order counts: `balance` falls back to 0 before the record is there,
    // which the next line would refuse.
    if (!this.jackpot.value()) return this.askFor(this.jackpot);
    if (this.balance() <= 0) return this.forbid('communities.wallet.forbidden');
    // The sheet gets whole units: a balance of 1250 is handed over as 12.5.
    const amountJackpotBallance = this.balance() / 100;
    await this.modals.ask(JACKPOT_TRANSFER, { step: JackpotStep.AMOUNT_STEP, specificUser: member, amountJackpotBallance });
    this.refresh();
  }

  protected openConsumption(): void {
    const link = withParams(memberConsumptionsLink, { idCommunity: this.idCommunity(), idMember: this.idMember() });
    void this.pages.open(link, {});
  }

  protected readonly changeRole = busy(async (isCoAdmin: boolean) => {
    const member = this.member();
    if (!member) return;
    // Moves the toggle at once instead of waiting for the gateway; it is put back below if the
    // change isn't done.
    this.toggleRole.set(isCoAdmin);
    const [id, role] = [this.idCommunity(), isCoAdmin ? UpdateMemberRole.CO_ADMIN : UpdateMemberRole.MEMBER];
    const name = this.i18n.instant(`communities.role.${role}`);
    const isDone = await this.changes.make({
      what: `role of ${member.userId} in community ${id}`,
      send: () => this.communities.updateMemberInCommunity(id, member.userId, role),
      // `findRole` loads the community again, so `role` is compared with what the gateway holds
      // and not with the toggle, which already shows the wish.
      look: async () => (await this.communities.findRole(id, member.userId)) === role,
      done: { content: ` ${this.i18n.instant('communities.member.updateRole')}${name}`, image: this.zibo.ZIBO_OK },
      failed: { content: 'communities.member.roleNotChanged' },
    });
    // Restores the former position: a failed promotion, with `isCoAdmin` true, sets the toggle to
    // false. The refresh below follows in either case, so that the loaded role has the last word.
    if (!isDone) this.toggleRole.set(!isCoAdmin);
    this.answer.refresh();
  });

  protected remove(): void {
    this.toaster.enabled(askToLeave('communities.member.leaveByAdminRequest', this.zibo, () => void this.finishRemoval()));
  }

  protected readonly finishRemoval = busy(async () => {
    // Both are read once, before any wait, so a reload during the request can't change whom `look`
    // asks about.
    const [community, member] = [this.community(), this.member()];
    if (!community || !member) return;
    const isHere = this.pages.followPage();
    // The community's name is free text, so it is escaped before it is joined to the translated
    // message.
    const content = this.i18n.instant('communities.member.leaveByAdminConfirm') + escapeHtml(community.name);
    await this.changes.make({
      what: `member ${member.userId} of community ${community.id}`,
      send: () => this.communities.deleteMemberFromCommunity(community.id, member.userId),
      // `findRole` gives undefined for somebody who is no longer listed, so no role means removed.
      // If the community itself can't be read, it rejects instead, and that isn't mistaken for a
      // removal.
      look: async () => !(await this.communities.findRole(community.id, member.userId)),
      done: { ...TOLD, content },
      failed: { content: 'communities.member.notRemoved' },
    });
    // Goes back whatever `make` has returned, but only if the passenger hasn't moved on in the
    // meantime.
    if (isHere()) this.nav.back();
  });

  private forbid(content: string): void {
    this.toaster.enabled({ content, image: this.zibo.ZIBO_NOT_OK });
  }

  private refresh(): void {
    // A gift can alter the passenger's tickets or balance as well as the member's details, so no
    // source is left out.
    for (const source of [this.answer, this.tickets, this.jackpot]) source.catchUp();
  }

  /**
   * Called when the passenger wants to give tickets or money that aren't loaded. If loading has failed, shows a toast and tries
   * again.
   */
  private askFor(own: Loaded<unknown>): void {
    // Only a failure is announced. In other states, such as a first load still under way, `more`
    // is called without a message.
    if (own.state() === 'failed') this.toaster.enabled({ content: 'other.notLoaded' });
    own.more();
  }

  private async loadJackpot(): Promise<boolean> {
    // The user has to be ready before their balance is requested.
    await this.users.getReady();
    if (this.configActionsMember.transferJackpot) await this.users.getUserWalletBalance();
    // Must be truthy: `giveMoney` tests `jackpot.value()`, and without a value it would ask for
    // loading at each attempt and never open the sheet.
    return true;
  }
}
