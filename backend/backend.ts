import { Control } from './control/control.ts';
import { seedState } from './state.ts';

/** One running backend: what it remembers, and what tests ask of it. */
export class Backend {
  readonly control = new Control();
  readonly state = seedState();
  /** Sign-ins that were signed out. They stay dead after a reset, as tokens already granted stay alive. */
  readonly endedSessions = new Set<string>();

  /** Codes of the sign-in page, each good for one exchange. */
  readonly authorizationCodes = new Map<string, { realm: string; accountId: string; redirectUri: string }>();

  reset(): void {
    this.control.reset();
    Object.assign(this.state, seedState());
  }
}
