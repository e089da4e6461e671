import { Component, computed, inject, input, viewChild } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { serviceSlug, SourcesEnum } from '@core/foundation/network/services';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { RequiredInfosComponent } from '@core/identity/required-information/required-infos.component';
import type { activationSheet } from '@core/identity/subscriptions/activation.sheet';
import { TranslatePipe } from '@ngx-translate/core';
import { CovoitSubscriptionService } from './covoit-subscription.service';

/** Activates the car-pooling service: asks for missing information, then subscribes the passenger. */
@Component({
  selector: 'app-covoit-activation',
  imports: [DsButtonComponent, ModalComponent, RequiredInfosComponent, TranslatePipe],
  templateUrl: './covoit-activation.component.html',
  styleUrl: './covoit-activation.component.scss',
})
export class CovoitActivationComponent {
  private readonly subscriptions = inject(CovoitSubscriptionService);
  private readonly networks = inject(NetworkService);
  private readonly sheet = thisSheet<ReturnType<typeof activationSheet>>();
  private readonly changes = inject(ChangesService);

  /** The service to activate. Without one, it is the current network's own car-pooling service. */
  readonly service = input<{ id: string } | null>();
  /** Whether the button stays in view while the form scrolls. */
  readonly withFooter = input(false);
  /** Page to open after the activation. Nothing here reads it: the code that opens the sheet goes there by itself. */
  readonly onSuccessRoute = input<string>();

  protected readonly user = inject(UserRecordService).current;
  protected readonly serviceId = computed(
    () =>
      this.service()?.id ?? this.networks.current()?.services?.find(({ id }) => serviceSlug(id) === SourcesEnum.COVOIT)?.id ?? '',
  );
  private readonly infos = viewChild.required(RequiredInfosComponent);

  protected readonly activate = busy(async () => {
    const infos = this.infos();
    const [form, documentsForm] = [infos.form(), infos.documentsForm()];
    if (form.invalid || documentsForm.invalid) return infos.showMissing();
    const serviceId = this.serviceId();
    await this.changes.make({
      what: `subscription to ${serviceId}`,
      send: async () => {
        await this.subscriptions.savePersonalData(form);
        await Promise.all(infos.manageAgreements(infos.agreements()));
        await this.subscriptions.subscribe(serviceId);
      },
      look: () => this.subscriptions.isActive(serviceId),
      done: () => this.sheet.close({ success: true, activationSuccess: true }),
      failed: { content: 'covoit.activationFailed', priority: 4 }, // replaces the toast of a document that was sent just before
    });
  });
}
