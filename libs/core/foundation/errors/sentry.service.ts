import { inject, Service } from '@angular/core';
import { ERROR_REPORTS } from './error-reports.token';

export interface ReportedUser {
  username: string;
  email?: string;
}

/**
 * Sends messages, and who the user is, to the error reports. Calls from before the library was loaded are made up for afterwards.
 */
@Service()
export class SentryService {
  private readonly reports = inject(ERROR_REPORTS);
  private sent = 0;

  sendEvent(message: string, extra: Record<string, unknown> = {}, level: 'info' | 'warning' | 'error' = 'warning'): void {
    // The library drops an event that has the same text as the one before. A fingerprint of its own prevents that, and is removed
    // before the event is sent.
    const print = `event ${++this.sent}`;
    void this.reports.then((sdk) =>
      sdk?.captureMessage(message, (scope) =>
        scope
          .setLevel(level)
          .setExtras(extra)
          .setFingerprint([print])
          .addEventProcessor((event) => ({ ...event, fingerprint: undefined })),
      ),
    );
    console.log(`[${message} - ${level}]`, extra);
  }

  setUser(user: ReportedUser | null = null): void {
    void this.reports.then((sdk) => sdk?.setUser(user ?? { username: 'anonymous' }));
  }
}
