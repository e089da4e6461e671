import { inject, Service } from '@angular/core';
import { ERROR_REPORTS } from './error-reports.token';

export interface ReportedUser {
  username: string;
  email?: string;
}

/** What is said before the library is there is kept for it. */
@Service()
export class SentryService {
  private readonly reports = inject(ERROR_REPORTS);
  private sent = 0;

  sendEvent(message: string, extra: Record<string, unknown> = {}, level: 'info' | 'warning' | 'error' = 'warning'): void {
    // The library drops an event whose text equals that of the one before. A fingerprint of its own gets each one past that, and
    // isn't sent.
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
