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

/** Switches for the network's messages by e-mail, by SMS and as push notifications on this phone. */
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
  /**
   * Form with the passenger's e-mail address and phone number. Replaced for another passenger and once the number is certified,
   * not when the record is reloaded: that would delete what is being typed.
   */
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

  /** Asks the phone for permission and sets the switch to the answer, whatever was tapped. */
  protected async showPermission(toggle: EventTarget | null): Promise<void> {
    await this.push.showPopUpPermission(this.user()?.id ?? null);
    const isAllowed = !!(await this.push.getPermissionStatus());
    this.isPushAllowed.set(isAllowed);
    (toggle as HTMLIonToggleElement).checked = isAllowed;
  }
}
