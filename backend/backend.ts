import { Control } from './control/control.ts';
import { seedState } from './state.ts';

/** A running backend: its state, and the faults that tests have ordered. */
export class Backend {
  readonly control = new Control();
  readonly state = seedState();
  /** Ids of sessions that were signed out. A reset keeps them, since tokens granted before the reset stay valid too. */
  readonly endedSessions = new Set<string>();

  /** Authorization codes given out by the sign-in page. Each can be exchanged once. */
  readonly authorizationCodes = new Map<string, { realm: string; accountId: string; redirectUri: string }>();

  reset(): void {
    this.control.reset();
    Object.assign(this.state, seedState());
  }
}
