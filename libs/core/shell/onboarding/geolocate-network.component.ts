import { Component, inject, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { CapitalizePipe } from '@core/design/display/capitalize.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { inTime } from '@core/foundation/connectivity/in-time';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NETWORK_PICKER } from '@core/shell/network-choice/network-picker.sheet';
import { NetworkService } from '@core/foundation/network/network.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { MessageBoxComponent } from './message-box.component';

interface NamedNetwork {
  id: string;
  name: string;
}

/** Time limit for the search of the nearest network. The phone's search for its position ends by itself. */
const WAIT_MS = 10_000;

/** Which messages of a step are shown. */
const NOTHING_SAID = {
  step2: { yes: false, networkFounded: null as string | null },
  step3: { network: false, no: false, confirm: false },
};
type Messages = typeof NOTHING_SAID;

/** Finds the passenger's network by position, or lets them pick it from the list. */
@Component({
  selector: 'app-geolocate-network',
  imports: [CapitalizePipe, DsButtonComponent, MessageBoxComponent, TranslatePipe],
  templateUrl: './geolocate-network.component.html',
  styleUrl: './conversation.scss',
})
export class GeolocateNetworkComponent {
  private readonly geolocation = inject(GeolocationService);
  private readonly networks = inject(NetworkService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);

  /** Emits the id of the network that the passenger has chosen. */
  readonly hasChooseNetwork = output<string>();

  protected readonly icons = IconEnum;
  protected readonly step = signal<1 | 2 | 3>(1);
  protected readonly loading = signal(false);
  protected readonly isZiboWriting = signal(false);
  protected readonly messages = signal(NOTHING_SAID);
  protected readonly network = signal<NamedNetwork | null>(null);

  async handleAcceptGeoloc(): Promise<void> {
    if (this.loading()) return;
    this.setMessages('step2', { yes: true, networkFounded: null });
    this.step.set(2);
    this.loading.set(true);
    const network = await this.findNetwork().catch(() => null);
    if (!network) return this.manageErrorGeoloc();
    this.network.set(network);
    this.setMessages('step2', { networkFounded: network.name });
    this.loading.set(false);
  }

  manageErrorGeoloc(): void {
    this.loading.set(false);
    this.isZiboWriting.set(false); // the message is removed before it can report its end
    this.setMessages('step2', NOTHING_SAID.step2);
    this.step.set(1);
    this.toaster.enabled({ content: 'quenvo.core.toaster.message.errorGeoloc' });
  }

  /** Opens the list of networks. If the passenger closes it without a choice, the former network counts. */
  async openNetworkPicker(): Promise<void> {
    if (this.loading()) return;
    await this.modals.ask(NETWORK_PICKER);
    const network = this.networks.current();
    if (!network) return;
    this.network.set(network);
    this.hasChooseNetwork.emit(network.id);
    this.setMessages('step3', { no: true, network: true });
    this.step.set(3);
  }

  emitHasChosenNetwork(): void {
    const network = this.network();
    if (this.loading() || !network) return;
    this.loading.set(true);
    this.step.set(3);
    this.setMessages('step3', { confirm: true });
    this.hasChooseNetwork.emit(network.id);
  }

  private setMessages<Step extends keyof Messages>(step: Step, said: Partial<Messages[Step]>): void {
    this.messages.update((messages) => ({ ...messages, [step]: { ...messages[step], ...said } }));
  }

  private async findNetwork(): Promise<NamedNetwork | null> {
    if (!(await this.geolocation.getIfGPSisAvailable())) return null;
    const position = await this.geolocation.getCurrentPosition();
    return position && inTime(this.networks.getClosestNetwork(position), WAIT_MS);
  }
}
