/*
 * Serves one form for two jobs: with an `idCommunity` input it renames that community, without one
 * it creates a community. `isNew` picks the texts, while `save` reads the same input again to
 * choose the request, the toasts and the way back. The request goes to `ChangesService` together
 * with a check that looks the name up among the passenger's own communities. The field starts
 * blank for a rename too, as the current name isn't filled in.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { busy } from '@core/foundation/loading/busy.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { communitiesLink } from './community-links';
import { CommunityService } from './community.service';

/**
 * Limits both the input, through `maxSize`, and the validator, so that the two can't drift apart:
 * 20 characters pass, 21 make the form invalid.
 */
const LONGEST_NAME = 20;

/** Asks for the name of a new community, or for a new name of an existing one. */
@Component({
  selector: 'app-community-create-update',
  imports: [DsButtonComponent, FormInputComponent, HeaderPageClassicComponent, IonContent, ReactiveFormsModule, TranslatePipe],
  template: `
    <app-header-page-classic
      backTo="/account/communities"
      [title]="'account.community.title' | translate"
      [surtitle]="'account.community.subtitle' | translate"
    />
    <ion-content>
      <div class="page">
        <h2 class="section-title">{{ 'communities.create.' + (isNew() ? 'title' : 'titleRename') | translate }}</h2>
        <form [formGroup]="form" (ngSubmit)="save()">
          <app-form-input
            inputModel="name"
            inputType="text"
            [inputForm]="form"
            [inputIcon]="icons.FAL.faTag"
            [inputLabel]="'communities.create.label' | translate"
            [isRequired]="true"
            [maxSize]="longestName"
          />
          <app-ds-button
            background="var(--yd-button)"
            [isSubmitBtn]="true"
            [imageUrl]="icons.FAR.faCheckCircle"
            [text]="'communities.create.' + (isNew() ? 'button' : 'buttonModify') | translate"
            [disabled]="status() !== 'VALID'"
            [hasLoader]="save.isBusy()"
          />
        </form>
      </div>
    </ion-content>
  `,
  styleUrl: './communities.scss',
})
export class CommunityCreateUpdatePage {
  private readonly communities = inject(CommunityService);
  private readonly pages = inject(PagesService);
  private readonly nav = inject(NavController);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly zibo = inject(ConfigService).getConfig('global.image.zibo');

  readonly idCommunity = input<string>();

  protected readonly icons = IconEnum;
  protected readonly longestName = LONGEST_NAME;
  /**
   * An empty id counts as new too; `save` tests the id for truthiness in the same way, so texts
   * and request agree.
   */
  protected readonly isNew = computed(() => !this.idCommunity());
  /**
   * `required` alone accepts a name of spaces. The pattern asks for at least one character that
   * isn't white space: three spaces are invalid, while ' a ' is valid and isn't trimmed here.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    name: ['', [Validators.required, Validators.maxLength(LONGEST_NAME), Validators.pattern(/\S/)]],
  });
  /**
   * `statusChanges` doesn't emit the present status on subscription, hence the initial value. As a
   * signal, the status keeps the button's `disabled` up to date.
   */
  protected readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });

  /** Empties the form at each visit: Ionic keeps the page and its fields after the passenger has left it. */
  ionViewWillEnter(): void {
    this.form.reset();
  }

  protected readonly save = busy(async () => {
    // Id and name are read before the first `await`, so the request, the check and the toasts
    // speak of the same values even if the field changes meanwhile.
    const [id, { name }] = [this.idCommunity(), this.form.getRawValue()];
    if (this.form.invalid) return;
    // Taken before the change starts, since the passenger may be on another page when it ends.
    const isHere = this.pages.followPage();
    await this.changes.make({
      what: id ? `name of community ${id}` : `new community ${name}`,
      note: () => this.communities.findNamed(name),
      send: () => (id ? this.communities.updateCommunityName(id, name) : this.communities.createCommunity(name)),
      // An id counts only if it isn't in `former`. If the passenger already has 'Home' with id 1
      // and creates a second 'Home', finding 1 and 2 gives true, finding 1 alone gives false.
      look: async (former) => (await this.communities.findNamed(name)).some((one) => !former.includes(one)),
      done: async () => {
        this.toaster.enabled({ content: `communities.create.${id ? 'update' : 'created'}`, image: this.zibo.ZIBO_OK });
        // The toast above appears wherever the passenger is now, but only those still on this page
        // are moved.
        if (!isHere()) return;
        if (id) this.nav.back();
        else await this.pages.open(communitiesLink, {}, { direction: 'back' });
      },
      failed: { content: `communities.create.${id ? 'notRenamed' : 'notCreated'}` },
    });
  });
}
