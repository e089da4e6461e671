import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { putIntoSheet } from '@core/foundation/modals/sheet.fixture';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { HelpMessageComponent } from './help-message.component';
import { HelpService } from './help.service';

it('sends one message, however often one taps until the sheet has closed', async () => {
  const createMessage = vi.fn(async () => undefined);
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      provideTexts(),
      provideUser(aUser({ attributes: { ...aUser().attributes, phone: '0612345678' } })),
      { provide: HelpService, useValue: { createMessage } },
    ],
  });
  const fixture = TestBed.createComponent(HelpMessageComponent);
  const close = vi.fn(() => new Promise(() => undefined));
  putIntoSheet(fixture, close);
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  const field = host.querySelector('ion-textarea')!;
  field.value = 'Le bus C3 ne s’arrête plus.';
  field.dispatchEvent(new CustomEvent('ionInput', { detail: { value: field.value } }));
  const send = () => host.querySelector('form')!.dispatchEvent(new Event('submit'));
  send();
  await vi.waitFor(() => expect(close).toHaveBeenCalled());
  send();
  expect(createMessage).toHaveBeenCalledOnce();
});
