import { Component, input } from '@angular/core';
import { ModalComponent } from '../../design/frames/modal.component';

/** The choice of the transport network. */
@Component({
  selector: 'app-network-picker',
  imports: [ModalComponent],
  template: `<app-modal [withIonContent]="false" />`,
})
export class NetworkPickerComponent {
  /** The passenger has a network already and changes it. */
  readonly isSwitchingNetwork = input(false);
  /** Id of the sheet that shows the picker. */
  readonly modalId = input<string>();
}
