/** The small file beside the app that tells the newest version. */
export interface UpdateDescriptor {
  version: string;
  mandatory: boolean;
  /** A new build in the phone's store, or a new bundle of the live-update client. */
  type: 'store' | 'codepush';
}

/** What the update page receives from the check. */
export interface MandatoryUpdate {
  currentVersion: string;
  newVersion: string;
  from: UpdateDescriptor['type'];
  url?: string;
  /** The downloaded bundle. */
  id?: string;
}
