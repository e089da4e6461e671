/*
 * Offers two ways to invite to the community that the previous page has handed over: `showCode`
 * opens a sheet, `send` submits an address. Both do nothing without that community. An address
 * first passes `findRefusal`; if a reason comes back, a toast shows it and the passenger stays on
 * the form, otherwise `send` makes the change and goes back.
 */
import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { busy } from '@core/foundation/loading/busy.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { isSameEmail } from '@core/foundation/patterns/same-email';
import { type Toast, ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { inviteMemberLink } from './community-links';
import { COMMUNITY_QR_CODE } from './community-qrcode.sheet';
import { CommunityService, type Community } from './community.service';

/** Invites somebody to a community: by a QR code on this screen, or by e-mail. */
@Component({
  selector: 'app-community-invite-member',
  imports: [DsButtonComponent, FormInputComponent, HeaderPageClassicComponent, IonContent, ReactiveFormsModule, TranslatePipe],
  templateUrl: './community-invite-member.page.html',
  styleUrl: './communities.scss',
  styles: `
    .page + .page {
      max-width: none;
      border-radius: var(--yd-radius) var(--yd-radius) 0 0;
      background: var(--yd-back1);
    }
  `,
})
export class CommunityInviteMemberPage {
  private readonly communities = inject(CommunityService);
  private readonly users = inject(UserService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly nav = inject(NavController);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly zibo = inject(ConfigService).getConfig('global.image.zibo');

  protected readonly icons = IconEnum;
  protected readonly form = inject(NonNullableFormBuilder).group({ email: ['', [Validators.required, Validators.email]] });
  protected readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });
  /**
   * Undefined until the page is entered. Only id and name are kept, which is enough for both ways
   * of inviting.
   */
  private readonly community = signal<Pick<Community, 'id' | 'name'> | undefined>(undefined);

  ionViewWillEnter(): void {
    // Ionic can keep the page alive between visits, so the community is taken at each entry; taken
    // once at creation, it could be that of an earlier visit. The address typed then is emptied
    // for the same reason.
    this.community.set(this.pages.enter(inviteMemberLink).community);
    this.form.reset();
  }

  protected async showCode(): Promise<void> {
    const community = this.community();
    if (community) await this.modals.open(COMMUNITY_QR_CODE, { community });
  }

  protected readonly send = busy(async () => {
    // The address is read once, before the lookup. Typing during the wait therefore can't cause an
    // address to be invited that `findRefusal` hasn't examined.
    const [community, { email }] = [this.community(), this.form.getRawValue()];
    if (!community) return;
    const isHere = this.pages.followPage();
    const refusal = await this.findRefusal(email);
    // The form isn't reset here, so the passenger can correct the address and send it again.
    if (refusal) return this.refuse(refusal);
    await this.changes.make({
      what: `invitation of ${email} to community ${community.id}`,
      // The service resolves to undefined if the answer holds no invitation; `!!` turns that into
      // false, so a reply without one differs from a real invitation.
      send: async () => !!(await this.communities.inviteMemberToCommunity(community.id, email)),
      done: { type: ToastType.CONFIRM, image: this.zibo.ZIBO_OK, time: 5000, content: 'communities.invite.email.confirm' },
      failed: this.describe('error'),
    });
    // The result of `make` isn't looked at: the page is left after a reported failure too,
    // provided the passenger is still on it.
    if (isHere()) this.nav.back();
  });

  /** Returns why this address can't be invited; undefined if it can. Only people with an account can. */
  private async findRefusal(email: string): Promise<string | undefined> {
    // The checks that need no request come first, so neither a malformed address nor the
    // passenger's own is looked up.
    if (this.form.invalid) return 'badEmail';
    if (isSameEmail(email, this.users.current()?.email)) return 'sameEmail';
    // A failed lookup is logged and gives undefined, so it ends in 'noUserFound' like an address
    // without an account, and no invitation is sent.
    const answer = await this.users.getUserByEmail(email).catch((error: unknown) => console.error(error));
    return answer?.data?.userByEmail ? undefined : 'noUserFound';
  }

  private refuse(reason: string): void {
    this.toaster.enabled(this.describe(reason));
  }

  /**
   * The reason is the last part of the translation key: 'badEmail' gives
   * `communities.invite.email.badEmail`. A new reason therefore needs a text under its own name.
   */
  private describe(reason: string): Toast {
    return { content: `communities.invite.email.${reason}`, image: this.zibo.ZIBO_NOT_OK };
  }
}
