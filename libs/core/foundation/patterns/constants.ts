export const DefaultImages = { DEFAULT: { AVATAR_DEFAULT_IMAGE: 'assets/images/account/no-profile.svg' } } as const;

/** Values of the configuration "global.notification.status". */
export enum NotificationStatus {
  DISABLE = 'disable',
  XML = 'xml',
  PUSH = 'push',
}

/** Values of the configuration "account.cards". */
export enum CardConfigState {
  ALL = 'all',
  CREATE = 'create',
  LINK = 'link',
}

/** Values of the configuration "itinerary.type". */
export enum PlannerType {
  NAVITIA = 'navitia',
  OTP = 'otp',
  FLUO = 'fluo',
}

export enum HoraireType {
  LINES = 'lines',
  STOPS = 'stops',
}

/** "sncf" is the coverage of national rail. */
export enum CoverageId {
  DEFAULT = 'default',
  SNCF = 'sncf',
}

export enum AnalyticsProvider {
  FIREBASE_ANALYTICS = 'FIREBASE_ANALYTICS',
  PLAUSIBLE_ANALYTICS = 'PLAUSIBLE_ANALYTICS',
}
