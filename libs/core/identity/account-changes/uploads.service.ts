import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { defer, firstValueFrom } from 'rxjs';
import { sendUntilKnown } from '@core/api/client/send-until-known';
import { asUnsent } from '@core/api/is-answer';
import { EnvService } from '@core/foundation/environment/env.service';
import { readAsDataUrl } from '@core/foundation/pictures/read-as-data-url';

/** The purpose of a file: profile picture, supporting document, or state of a shared car. */
export type UploadConfig = 'profiles' | 'documents' | 'citiz';

/** Thrown when the upload service refuses a file, which isn't sent again then. */
export class RefusedUploadError extends Error {
  readonly statusCode = 400;
}

/** Sends files to the upload service and fetches pictures of users. */
@Service()
export class UploadsService {
  private readonly env = inject(EnvService);
  private readonly http = inject(HttpClient);

  /**
   * Uploads a file and returns the name under which the gateway knows it. A `source` that is a text is an address, for instance a
   * data URL. Files only count once they are registered, so a lost upload changes nothing.
   */
  async upload(source: File | string, name: string, config: UploadConfig, authorization: string): Promise<string> {
    try {
      const content = typeof source === 'string' ? await (await fetch(source)).blob() : source;
      const body = new FormData();
      body.set('file', content, name);
      body.set('config', config);
      const request = { method: 'POST', headers: { Authorization: authorization }, body };
      // An upload takes long on a slow connection, and may always be repeated.
      const tries = sendUntilKnown<string>((leave) => leave(defer(() => this.send(request))), { isRepeatable: true });
      return await firstValueFrom(tries);
    } catch (error) {
      throw asUnsent(error);
    }
  }

  /** Returns a picture as a data URL. Null if there is none, or if it can't be loaded. */
  async fetchPicture(userId: string, stamp: number): Promise<string | null> {
    try {
      const url = `${this.env.getEnv().url_profiles}/${userId}/profile?v=${stamp}`;
      const { status, body } = await firstValueFrom(this.http.get(url, { observe: 'response', responseType: 'blob' }));
      return status === 200 && body ? await readAsDataUrl(body) : null;
    } catch {
      // Without a connection, screens show the default picture.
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
