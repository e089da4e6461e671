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
 * Remembers to which address a code went. A phone may drop the app while its passenger reads the mail: another code, sent by
 * itself on their return, would make the one just read worthless.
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
