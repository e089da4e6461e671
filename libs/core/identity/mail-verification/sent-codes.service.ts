import { inject, Service } from '@angular/core';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import type { TokenClaims } from '@core/foundation/passenger/keycloak-token';

const MEMORY_MS = 10 * 60_000;

interface SentCode {
  email?: string;
  /** Milliseconds since 1970. */
  at: number;
}

/**
 * Remembers when a code was sent to which e-mail address. The phone may end the app while the passenger reads the mail. If the
 * app then sent another code when they return, the one they have just read would be invalid.
 */
@Service()
export class SentCodesService {
  private readonly records = inject(AccountRecordsService);

  async hasJustGone({ sub, email }: TokenClaims): Promise<boolean> {
    const codes = await this.records.read<SentCode>('MAIL_CODES', sub);
    return codes.some((code) => code.email === email && !isOlderThan(code.at, MEMORY_MS));
  }

  async remember({ sub, email }: TokenClaims): Promise<void> {
    await this.records.change<SentCode>('MAIL_CODES', () => [{ email, at: Date.now() }], sub);
  }
}
