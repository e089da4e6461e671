import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { defer, firstValueFrom } from 'rxjs';
import { sendUntilKnown } from '@core/api/client/send-until-known';
import { asUnsent } from '@core/api/is-answer';
import { EnvService } from '@core/foundation/environment/env.service';
import { readAsDataUrl } from '@core/foundation/pictures/read-as-data-url';

/** What a file is for: the profile picture, a supporting document, the state of a shared car. */
export type UploadConfig = 'profiles' | 'documents' | 'citiz';

/** The upload answered, and refused the file: it won't be sent again. */
export class RefusedUploadError extends Error {
  readonly statusCode = 400;
}

/** Sends files to the upload service and fetches pictures of users. */
@Service()
export class UploadsService {
  private readonly env = inject(EnvService);
  private readonly http = inject(HttpClient);

  /**
   * What the gateway will call the stored file. Sources that are texts are addresses, data addresses included. Only what is
   * registered afterwards counts: a file that gets lost has changed nothing.
   */
  async upload(source: File | string, name: string, config: UploadConfig, authorization: string): Promise<string> {
    try {
      const content = typeof source === 'string' ? await (await fetch(source)).blob() : source;
      const body = new FormData();
      body.set('file', content, name);
      body.set('config', config);
      const request = { method: 'POST', headers: { Authorization: authorization }, body };
      // It takes its time over a slow line, and may always be sent again.
      const tries = sendUntilKnown<string>((leave) => leave(defer(() => this.send(request))), { isRepeatable: true });
      return await firstValueFrom(tries);
    } catch (error) {
      throw asUnsent(error);
    }
  }

  /** As a data address; null when there is none or it can't be had. */
  async fetchPicture(userId: string, stamp: number): Promise<string | null> {
    try {
      const url = `${this.env.getEnv().url_profiles}/${userId}/profile?v=${stamp}`;
      const { status, body } = await firstValueFrom(this.http.get(url, { observe: 'response', responseType: 'blob' }));
      return status === 200 && body ? await readAsDataUrl(body) : null;
    } catch {
      // Without network a passenger is shown without a face.
      return null;
    }
  }

  private async send(request: RequestInit): Promise<string> {
    const answer = await fetch(`${this.env.getEnv().url_upload}/upload`, request);
    const { status: statusCode, statusText, headers } = answer;
    const failure = Object.assign(new Error(`The upload failed: ${statusText}`), { statusCode });
    if ([502, 504].includes(statusCode)) throw failure;
    const isJson = headers.get('content-type')?.includes('application/json') ?? true;
    const file = (isJson ? await answer.json() : await answer.text()) as string | { error?: unknown };
    if (typeof file === 'object' && file?.error) throw new RefusedUploadError('The upload was refused');
    if (!answer.ok) throw failure;
    return file as string;
  }
}
