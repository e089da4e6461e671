/*
 * Drives a sheet from a single select. The chosen id determines which kinds of document are loaded
 * and empties the set of those sent; `keep` fills that set as documents are reported. Once the set
 * covers the loaded kinds, `send` can close the sheet with the profile's name.
 */
import { Component, computed, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { DocumentsComponent } from './documents.component';
import { PrivacyLineComponent } from './privacy-line.component';
import type { PROFILE_DOCUMENT } from './profile-document.sheet';
import { ProofsService } from './proofs.service';

/** Lets the passenger choose a profile of the network, such as a reduced fare, and send the documents that prove it. */
@Component({
  selector: 'app-profile-document',
  imports: [
    DocumentsComponent,
    DsButtonComponent,
    FormInputComponent,
    LoadedComponent,
    ModalComponent,
    PrivacyLineComponent,
    TranslatePipe,
  ],
  templateUrl: './profile-document.component.html',
  styleUrl: './proof.scss',
})
export class ProfileDocumentComponent {
  private readonly proofs = inject(ProofsService);
  private readonly sheet = thisSheet<typeof PROFILE_DOCUMENT>();
  private readonly toaster = inject(ToasterService);

  /**
   * Reads `network`, which is declared further down. That works because a computed runs when it is
   * first read, not while the fields are initialised.
   */
  protected readonly profiles = computed(() => this.network()?.profiles ?? []);
  protected readonly form = new FormGroup({ select: new FormControl<string | null>(null) });
  /**
   * Undefined until the select first changes, as `valueChanges` doesn't emit the initial null.
   */
  private readonly selected = toSignal(this.form.controls.select.valueChanges);
  /** Types of document that the chosen profile requires. */
  protected readonly kinds = loaded(
    () => this.selected() ?? undefined,
    (id) => this.proofs.getKindsOfProfiles([id]),
  );
  /**
   * Starts again with an empty set when another profile is selected, so documents sent for one
   * profile don't count for the next.
   */
  private readonly sent = linkedSignal({ source: this.selected, computation: () => new Set<string>() });
  /**
   * False as long as there is no list, be it still loading or missing from the answer. With
   * ID_CARD and CSS_CERTIFICATE required and just ID_CARD sent, it is false too. An empty list
   * makes it true: a profile that requires nothing can be submitted at once.
   */
  protected readonly isValid = computed(() => this.kinds.value()?.every((kind) => this.sent().has(kind)) ?? false);

  private readonly network = inject(NetworkService).current;

  protected keep(kind: string): void {
    // Builds a new set because a signal ignores a change made inside the same object. A kind
    // reported twice counts once.
    this.sent.update((kinds) => new Set([...kinds, kind]));
  }

  /** Closes the sheet with the chosen profile, which the page below saves. The documents are registered already. */
  protected async send(): Promise<void> {
    // The form holds the id, whereas the sheet returns the name, so the profile is looked up here.
    const profile = this.profiles().find(({ id }) => id === this.selected());
    if (!profile || !this.isValid()) return;
    this.toaster.enabled({ content: 'account.profileSubmitted' });
    await this.sheet.close({ profile: profile.name });
  }
}
