/*
 * Runs both ways of asking for help, the form and the help page, once with and once without the
 * external redirect. The stubs for browser, modals and pages write into one shared list, so a
 * single comparison shows what was opened, in which order, and that nothing else was.
 */
import { TestBed } from '@angular/core/testing';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { PageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { ContactService } from './contact.service';

// With the redirect, the external address is expected twice, because open and openHelp each go
// there on their own.
it.each([
  [false, ['form', '/help']],
  [true, ['https://contact.example.org', 'https://contact.example.org']],
])('opens the external contact page instead of form and help page if configured: %s', async (isOutside, expected) => {
  const opened: (string | undefined)[] = [];
  TestBed.configureTestingModule({
    providers: [
      { provide: BrowserService, useValue: { open: (url?: string) => opened.push(url) } },
      { provide: EnvService, useValue: { getEnv: () => ({ customContactUrl: 'https://contact.example.org' }) } },
      { provide: ModalService, useValue: { open: async () => opened.push('form'), closeAll: async () => undefined } },
      { provide: PagesService, useValue: { open: async ({ address }: PageLink<object>) => opened.push(address) } },
    ],
  });
  // Must come before the calls below, since ContactService reads this setting at each call.
  TestBed.inject(ConfigService).set({ 'global.header.help.redirect_external': isOutside });
  await TestBed.inject(ContactService).open();
  await TestBed.inject(ContactService).openHelp();
  expect(opened).toEqual(expected);
});
