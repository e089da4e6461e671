import { inject, Service } from '@angular/core';
import { inTurn } from '@core/foundation/loading/in-turn';
import { UserService } from '@core/identity/user/user.service';

/** Sends the answers of the first conversation one after another, so that the last one given is the last one stored. */
@Service()
export class FirstConsentsService {
  private readonly users = inject(UserService);
  private readonly takeTurn = inTurn();

  /** Sends an answer, also after the page was left, and after an earlier answer that the backend refused. */
  send(agreementId: string, consent: boolean): void {
    this.takeTurn(() => this.users.createConsent(agreementId, consent)).catch((error: unknown) => console.error(error));
  }
}
