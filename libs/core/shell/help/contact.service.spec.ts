import { TestBed } from '@angular/core/testing';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { ContactService } from './contact.service';

it.each([
  [false, ['form']],
  [true, ['https://contact.example.org']],
])('opens the network’s own page in place of the form: %s', async (isOutside, expected) => {
  const opened: (string | undefined)[] = [];
  TestBed.configureTestingModule({
    providers: [
      { provide: BrowserService, useValue: { open: (url?: string) => opened.push(url) } },
      { provide: EnvService, useValue: { getEnv: () => ({ customContactUrl: 'https://contact.example.org' }) } },
      { provide: ModalService, useValue: { open: async () => opened.push('form') } },
    ],
  });
  TestBed.inject(ConfigService).set({ 'global.header.help.redirect_external': isOutside });
  await TestBed.inject(ContactService).open();
  expect(opened).toEqual(expected);
});
