import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { inTime } from '@core/foundation/connectivity/in-time';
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

  /** False when the code lets nobody in any more, null when that can't be told. */
  async accept(link: string): Promise<boolean | null> {
    try {
      const headers = { Authorization: (await this.auth.getToken()).access_token };
      await inTime(firstValueFrom(this.http.get(link, { headers, responseType: 'text' })));
      return true;
    } catch (error) {
      console.error(error);
      return error instanceof HttpErrorResponse && error.status ? false : null;
    }
  }

  private getBase(): string {
    return this.env.getEnv().communityConfig.url_community;
  }
}
