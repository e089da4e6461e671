/** The file on the update host that names the newest version. */
export interface UpdateDescriptor {
  version: string;
  mandatory: boolean;
  /** Where the update comes from: the phone's store, or the live-update client. */
  type: 'store' | 'codepush';
}

/** What the version check hands to the update page. */
export interface MandatoryUpdate {
  currentVersion: string;
  newVersion: string;
  from: UpdateDescriptor['type'];
  url?: string;
  /** Id of the downloaded bundle. */
  id?: string;
}
