import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CHANGE_MS, endInTime } from '@core/foundation/connectivity/in-time';
import { sendUntilKnown } from '@core/api/client/send-until-known';
import { fateOf } from '@core/api/is-answer';
import { EnvService } from '@core/foundation/environment/env.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { firstValueFrom } from 'rxjs';
import { CommunityService, type Community } from './community.service';
import { readInvitation, writeInvitation } from './invitation';

/** Invitations that go from one phone's screen to another's camera. */
@Service()
export class InvitationsService {
  private readonly communities = inject(CommunityService);
  private readonly users = inject(UserService);
  private readonly env = inject(EnvService);
  private readonly auth = inject(AuthService);
  private readonly http = inject(HttpClient);

  readonly read = (text: string) => readInvitation(text, this.getBase());

  /** The text of a code that lets one passenger in. */
  async create(community: Pick<Community, 'id'>): Promise<string | null> {
    const user = await this.users.getReady();
    const reference = user && (await this.communities.inviteMemberToCommunity(community.id));
    return reference ? writeInvitation(this.getBase() + reference, user, community) : null;
  }

  /** Whether the passenger is in: a code may let nobody in any more. Rejects when that can't be told. */
  async accept(link: string, communityId: string): Promise<boolean> {
    const headers = { Authorization: (await this.auth.getToken()).access_token };
    const answer = this.http.get(link, { headers, responseType: 'text' });
    try {
      await endInTime(
        (deadline) => firstValueFrom(sendUntilKnown((leave) => leave(answer), { deadline, isRepeatable: false })),
        CHANGE_MS,
      );
      return true;
    } catch (error) {
      console.error(error);
      // It works once. When its answer got lost, now or before, the passenger's communities tell.
      if (await this.isIn(communityId)) return true;
      if (fateOf(error) === 'refused') return false;
      throw error;
    }
  }

  /** Whether the passenger belongs to it by now; false also when that can't be asked. */
  async isIn(communityId: string): Promise<boolean> {
    const record = await this.users.getCommunities().catch(() => null);
    return !!record?.communities?.some(({ id }) => id === communityId);
  }

  private getBase(): string {
    return this.env.getEnv().communityConfig.url_community;
  }
}
