import { ElementRef, inject } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { SentryService } from '@core/foundation/errors/sentry.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { DiagnosticRecord } from './diagnostic-record';
import { DiagnosticState } from './diagnostic-state.service';

/** What the tests of position and camera have in common: where they are shown, and what happens to their outcome. */
export function testStep(name: 'geolocation' | 'camera') {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const state = inject(DiagnosticState);
  const toaster = inject(ToasterService);
  const reports = inject(SentryService);
  const user = inject(UserRecordService).current;
  const zibo = inject(ConfigService).getConfig('global.image.zibo');
  // Results of earlier tests, read when this one begins.
  const record = state.read();
  return {
    sheet: thisSheet(),
    /** Whether the test is shown on the diagnostic page, rather than in the sheet, which can lie above that page. */
    isOnPage: () => !!host.closest('#diagnostic-content'),
    /** Adds an outcome to the results of earlier tests. */
    save: async (change: (found: DiagnosticRecord) => DiagnosticRecord): Promise<void> => state.save(change(await record)),
    tell(isPassed: boolean): void {
      const outcome = isPassed ? 'testOK' : 'testKO';
      const image = isPassed ? zibo.ZIBO_OK : zibo.ZIBO_NOT_OK;
      toaster.enabled({ id: outcome, content: `diagnostic.${name}.${outcome}`, image });
    },
    /** Sends the answers. To be called only if the passenger has agreed to that. */
    report(answers: object): void {
      const message = `ERROR_DIAGNOSTIC_${name.toUpperCase()}`;
      reports.sendEvent('User accept to share data', { message, ...answers, user: user() }, 'info');
    },
  };
}
