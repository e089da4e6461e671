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

  sendEvent(message: string, extra: Record<string, unknown> = {}, level: 'info' | 'warning' | 'error' = 'warning'): void {
    void this.reports.then((sdk) => sdk?.captureMessage(message, { level, extra }));
    console.log(`[${message} - ${level}]`, extra);
  }

  setUser(user: ReportedUser | null = null): void {
    void this.reports.then((sdk) => sdk?.setUser(user ?? { username: 'anonymous' }));
  }
}
