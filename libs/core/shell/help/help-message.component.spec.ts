/*
 * Plays a signed-in passenger who writes a message and submits the form twice. The user's record
 * arrives late and the sheet never finishes closing, so the test covers both waiting times of the
 * form: before it appears and after the message has gone out.
 */
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { putIntoSheet } from '@core/foundation/modals/sheet.fixture';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import type { UserState } from '@core/foundation/passenger/user-state';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { UserService } from '@core/identity/user/user.service';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { HelpMessageComponent } from './help-message.component';
import { HelpService } from './help.service';

it('asks a signed-in passenger only for the message, and sends it once for several taps', async () => {
  const createMessage = vi.fn(async () => undefined);
  // Answers after 50 ms, so the form has to wait for the record before it can decide which fields
  // to show.
  const getReady = () => new Promise<UserState>((answer) => setTimeout(() => answer(aUser()), 50));
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      provideTexts(),
      provideNetwork(aNetwork()),
      { provide: UserService, useValue: { isConnected: () => true, getReady } satisfies Partial<UserService> },
      { provide: HelpService, useValue: { createMessage } },
    ],
  });
  const fixture = TestBed.createComponent(HelpMessageComponent);
  // This promise never settles: the second submit thus falls into the time in which the sheet is
  // still closing.
  const close = vi.fn(() => new Promise(() => undefined));
  putIntoSheet(fixture, close);
  const host = fixture.nativeElement as HTMLElement;
  const field = await vi.waitUntil(() => host.querySelector('ion-textarea'));
  // Holds for a user whose record has a phone number. Without one, createRequest would add the
  // phone field.
  expect(host.querySelector('ion-input')).toBeNull();
  field.value = 'Le bus C3 ne s’arrête plus.';
  // Setting the value from code makes ion-textarea emit nothing, so the event is sent by hand to
  // bring the text into the form.
  field.dispatchEvent(new CustomEvent('ionInput', { detail: { value: field.value } }));
  const send = () => host.querySelector('form')!.dispatchEvent(new Event('submit'));
  send();
  await vi.waitFor(() => expect(close).toHaveBeenCalled());
  send();
  expect(createMessage).toHaveBeenCalledOnce();
});
