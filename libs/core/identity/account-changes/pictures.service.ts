import { inject, Service } from '@angular/core';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { DefaultImages } from '@core/foundation/patterns/constants';
import { UserPartsService } from '@core/identity/user/user-parts.service';
import { UserRecordService } from '@core/identity/user/user-record.service';
import { RefusedUploadError, UploadsService } from './uploads.service';

const { AVATAR_DEFAULT_IMAGE } = DefaultImages.DEFAULT;

/** The passenger's own picture, fetched once, and those of others. */
@Service()
export class PicturesService {
  private readonly record = inject(UserRecordService);
  private readonly parts = inject(UserPartsService);
  private readonly uploads = inject(UploadsService);
  private readonly users = inject(UsersFetchService);
  private own: string | null = null;
  private timesForgotten = 0;

  forget(): void {
    this.own = null;
    this.timesForgotten++;
  }

  readonly getProfilPicture = async (withDefault = true): Promise<string | null> => {
    if (this.own) return this.own;
    const user = this.record.user.value;
    const { timesForgotten } = this;
    const stamp = this.record.pictureStamp.value;
    const picture = user && (await this.uploads.fetchPicture(user.id, stamp ?? this.record.renewPictureStamp()));
    // Replaced, or its owner gone, while it was on its way.
    if (timesForgotten !== this.timesForgotten) return this.getProfilPicture(withDefault);
    this.own = picture;
    return picture ?? (withDefault ? AVATAR_DEFAULT_IMAGE : null);
  };

  readonly getOtherUserProfilPicture = async (userId?: string | null): Promise<string> => {
    const picture = userId && (await this.uploads.fetchPicture(userId, Math.floor(Date.now() / 1000)));
    return picture || AVATAR_DEFAULT_IMAGE;
  };

  /** Nothing when the file is refused. */
  readonly setProfilPicture = async (picture: string, authorization: string): Promise<string | undefined> => {
    const isSameUser = this.record.followSession();
    const userId = this.record.getId();
    const filename = await this.uploads.upload(picture, `${userId}.jpeg`, 'profiles', authorization).catch(orNothing);
    if (!filename || !isSameUser()) return undefined;
    await this.users.updateProfilePicture({ userId, filename });
    if (!isSameUser()) return undefined;
    this.forget();
    this.record.renewPictureStamp();
    await this.parts.getAttributes();
    return picture;
  };

  /** The state in which a shared car is found or left. */
  readonly addVehicleStatePicture = (picture: string, authorization: string): Promise<string | undefined> =>
    this.uploads.upload(picture, `${this.record.getId()}.jpeg`, 'citiz', authorization).catch(orNothing);
}

function orNothing(error: unknown): undefined {
  if (!(error instanceof RefusedUploadError)) throw error;
}
