import { inject, Service } from '@angular/core';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { DefaultImages } from '@core/foundation/patterns/constants';
import { UserPartsService } from '@core/identity/user/user-parts.service';
import { RefusedUploadError, UploadsService } from './uploads.service';

const { AVATAR_DEFAULT_IMAGE } = DefaultImages.DEFAULT;

/** Loads profile pictures. The passenger's own is kept after the first request. */
@Service()
export class PicturesService {
  private readonly owner = inject(TokenStoreService).owner;
  private readonly record = inject(UserRecordService);
  private readonly parts = inject(UserPartsService);
  private readonly uploads = inject(UploadsService);
  private readonly users = inject(UsersFetchService);
  private readonly own = perPassenger<{ picture?: string | null }>(() => ({}));

  forget(): void {
    this.own.set({});
  }

  /** Called once another picture is stored. Every place that shows the picture loads it again. */
  readonly renew = (): void => {
    this.forget();
    this.record.renewPictureStamp();
  };

  readonly getProfilPicture = async (withDefault = true): Promise<string | null> => {
    const own = this.own();
    own.picture ||= await this.fetchOwn();
    // During the request, the picture was replaced or the passenger signed out.
    if (own !== this.own()) return this.getProfilPicture(withDefault);
    return own.picture ?? (withDefault ? AVATAR_DEFAULT_IMAGE : null);
  };

  readonly getOtherUserProfilPicture = async (userId?: string | null): Promise<string> => {
    const picture = userId && (await this.uploads.fetchPicture(userId, Math.floor(Date.now() / 1000)));
    return picture || AVATAR_DEFAULT_IMAGE;
  };

  /** Stores a new profile picture. Undefined if the file is refused. */
  readonly setProfilPicture = async (picture: string, authorization: string): Promise<string | undefined> => {
    const isSameUser = this.record.followSession();
    const userId = this.record.getId();
    const filename = await this.uploads.upload(picture, `${userId}.jpeg`, 'profiles', authorization).catch(orNothing);
    if (!filename || !isSameUser()) return undefined;
    await this.users.updateProfilePicture({ userId, filename });
    if (!isSameUser()) return undefined;
    this.renew();
    await this.parts.getAttributes();
    return picture;
  };

  /** Uploads a picture of the state in which a shared car is found or left. */
  readonly addVehicleStatePicture = (picture: string, authorization: string): Promise<string | undefined> =>
    this.uploads.upload(picture, `${this.record.getId()}.jpeg`, 'citiz', authorization).catch(orNothing);

  private async fetchOwn(): Promise<string | null> {
    const id = this.owner();
    return id ? this.uploads.fetchPicture(id, this.record.pictureState.value ?? this.record.renewPictureStamp()) : null;
  }
}

function orNothing(error: unknown): undefined {
  if (!(error instanceof RefusedUploadError)) throw error;
}
