import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CHANGE_MS, endInTime } from '@core/foundation/connectivity/in-time';
import { sendUntilKnown } from '@core/api/client/send-until-known';
import { EnvService } from '@core/foundation/environment/env.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { firstValueFrom } from 'rxjs';
import { CommunityService, type Community } from './community.service';
import { readInvitation, writeInvitation } from './invitation';

/** Creates and accepts invitations to a community by QR code. */
@Service()
export class InvitationsService {
  private readonly communities = inject(CommunityService);
  private readonly users = inject(UserService);
  private readonly env = inject(EnvService);
  private readonly auth = inject(AuthService);
  private readonly http = inject(HttpClient);

  readonly read = (text: string) => readInvitation(text, this.getBase());

  /** Returns the text of a QR code that lets one passenger in. */
  async create(community: Pick<Community, 'id'>): Promise<string | null> {
    const user = await this.users.getReady();
    const reference = await this.communities.inviteMemberToCommunity(community.id);
    return reference ? writeInvitation(this.getBase() + reference, user, community) : null;
  }

  /** Accepts an invitation. Its link works only once, so the request is never repeated. */
  async accept(link: string): Promise<void> {
    const headers = { Authorization: (await this.auth.getToken()).access_token };
    const answer = this.http.get(link, { headers, responseType: 'text' });
    await endInTime(
      (deadline) => firstValueFrom(sendUntilKnown((leave) => leave(answer), { deadline, isRepeatable: false })),
      CHANGE_MS,
    );
  }

  private getBase(): string {
    return this.env.getEnv().communityConfig.url_community;
  }
}
