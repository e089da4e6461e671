/*
 * Offers buttons and file fields that call the account services directly, so that each operation
 * can be tried by hand. The template reads the signed-in user from UserService, while the results
 * of signing in and greeting share one line of text. Uploads take an access token from AuthService
 * and pass it on to UserService. The picture is read again when the picture state emits, not by
 * the upload itself.
 */
import { Component, inject, signal } from '@angular/core';
import { DocumentType } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { requireLogin } from './login-requirement/require-login.marker';
import type { CredentialsTab } from './sign-in/credentials-tab';
import { AuthService } from './token/auth.service';
import { SignOutService } from './token/sign-out.service';
import { UserService } from './user/user.service';

/** The account's operations one by one, and every way to sign in and out. */
@Component({
  selector: 'app-account-demo',
  imports: [DsButtonComponent],
  template: `
    <section>
      <h2>Signed in: {{ users.current()?.email ?? 'nobody' }}</h2>
      <app-ds-button text="Sign in" background="var(--yd-primary)" (clickElement)="open('login')" />
      <app-ds-button text="Register" background="var(--yd-primary)" (clickElement)="open('register')" />
      <app-ds-button text="Do something that needs an account" background="var(--yd-primary)" (clickElement)="greet('Bonjour')" />
      <app-ds-button text="Sign out" background="var(--yd-primary)" (clickElement)="signOut.signOut()" />
      <p role="status">{{ outcome() }}</p>
    </section>
    <section>
      <h2>Files</h2>
      @if (picture(); as address) {
        <img alt="Profile picture" width="96" [src]="address" />
      }
      <label>Profile picture <input type="file" accept="image/*" (change)="changePicture($event)" /></label>
      <label>Pages of an identity card <input type="file" multiple (change)="sendPages($event)" /></label>
      <ul>
        @for (document of users.current()?.documents; track document.id) {
          <li>{{ document.config.type }}: {{ extensionsOf(document.files) }}</li>
        }
      </ul>
      <app-ds-button text="Delete the account" background="var(--yd-error)" (clickElement)="users.delete()" />
    </section>
  `,
  styles: `
    section {
      display: grid;
      gap: 12px;
    }
  `,
})
export class AccountDemo {
  private readonly auth = inject(AuthService);
  protected readonly signOut = inject(SignOutService);
  protected readonly users = inject(UserService);
  protected readonly outcome = signal('');
  protected readonly picture = signal<string | null>(null);

  constructor() {
    // An emission only serves as a signal: its value is ignored and the address is fetched anew.
    // Until the first fetch ends, picture is null and the template leaves out the image.
    this.users.getPictureState().subscribe(() => void this.users.getProfilPicture().then((address) => this.picture.set(address)));
  }

  protected async open(tab: CredentialsTab): Promise<void> {
    this.outcome.set(`Closed with ${await this.auth.openCredentials(tab)}`);
  }

  @requireLogin
  protected async greet(word: string): Promise<void> {
    this.outcome.set(`${word} ${this.users.current()?.firstName}`);
  }

  protected async changePicture({ target }: Event): Promise<void> {
    // If nothing was picked, file is undefined, and neither an object URL nor a token is
    // requested.
    const [file] = (target as HTMLInputElement).files ?? [];
    if (file) await this.users.setProfilPicture(URL.createObjectURL(file), await this.getAuthorization());
  }

  protected async sendPages({ target }: Event): Promise<void> {
    for (const page of (target as HTMLInputElement).files ?? []) {
      // Pages are added one at a time in the order of the list, and each asks for its token just
      // before its upload. A rejected page ends the method, so sendDocuments isn't called for an
      // incomplete set.
      await this.users.addDocument(page, DocumentType.ID_CARD, await this.getAuthorization());
    }
    await this.users.sendDocuments(DocumentType.ID_CARD);
    await this.users.getDocuments();
  }

  protected extensionsOf(files: { extension: string | null }[]): string {
    // join writes null as nothing: the extensions pdf, null and jpg give "pdf, , jpg".
    return files.map(({ extension }) => extension).join(', ');
  }

  private async getAuthorization(): Promise<string> {
    return (await this.auth.getToken()).access_token;
  }
}
