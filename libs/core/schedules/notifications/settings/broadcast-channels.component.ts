import { Component, computed, inject, signal, untracked } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AgreementCategory } from '@core/api/schema.generated';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { LoadMoreComponent } from '@core/design/lists/load-more.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { BatchService } from '@core/foundation/push/batch.service';
import { ConsentBoxesService } from '@core/identity/agreements/consent-boxes.service';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { TranslatePipe } from '@ngx-translate/core';
import { BroadcastConsentsService } from './broadcast-consents.service';

/** How the network may reach the passenger: by e-mail, by SMS, and on this phone. */
@Component({
  selector: 'app-broadcast-channels',
  imports: [FormInputComponent, IonToggle, LoadMoreComponent, SelectTranslationPipe, TranslatePipe],
  templateUrl: './broadcast-channels.component.html',
  styleUrl: './broadcast-channels.component.scss',
  providers: [BroadcastConsentsService, ConsentBoxesService],
})
export class BroadcastChannelsComponent {
  private readonly push = inject(BatchService);
  private readonly user = inject(UserRecordService).current;
  protected readonly consents = inject(BroadcastConsentsService);

  protected readonly iconEnum = IconEnum;
  protected readonly category = AgreementCategory;
  protected readonly isPushAllowed = signal(false);
  private readonly owner = computed(() => this.user()?.id);
  /** Anew for another passenger, and once the number is certified; a reload of the record leaves alone what is being typed. */
  protected readonly contact = computed(() => {
    const user = this.owner() ? untracked(this.user) : null;
    const isCertified = this.consents.isPhoneCertified();
    const phone = isCertified ? (user?.attributes.phone ?? '') : '';
    return new FormGroup({
      email: new FormControl(user?.email ?? ''),
      phone: new FormControl(phone, Validators.pattern(ValidationPatterns.PHONE)),
      phone_certified: new FormControl(isCertified),
    });
  });

  enter(): void {
    void this.push.getPermissionStatus().then((isAllowed) => this.isPushAllowed.set(!!isAllowed));
    this.consents.initConsents();
  }

  leave(): void {
    this.consents.leave();
  }

  /** The phone decides: the switch shows its answer. */
  protected async showPermission(toggle: EventTarget | null): Promise<void> {
    await this.push.showPopUpPermission(this.user()?.id ?? null);
    const isAllowed = !!(await this.push.getPermissionStatus());
    this.isPushAllowed.set(isAllowed);
    (toggle as HTMLIonToggleElement).checked = isAllowed;
  }
}
