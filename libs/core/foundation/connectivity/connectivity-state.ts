export enum NetworkType {
  WEB = 'web',
  LOCAL = 'local',
  MOBILE = 'mobile',
  NOTHING = 'nothing',
}

export enum NetworkStrength {
  GOOD = 'good',
  MODERATE = 'moderate',
  POOR = 'poor',
  NOTHING = 'nothing',
}

/** Empty until the device has reported its first status. */
export interface ConnectivityState {
  networkAvailable?: boolean;
  networkType?: NetworkType;
  networkStrength?: NetworkStrength;
}

export enum ReasonOfModalConnection {
  NO_NETWORK = 'NO_NETWORK',
  NO_TERMS = 'NO_TERMS',
  NO_CONNECTED = 'NO_CONNECTED',
}

export const OFFLINE: ConnectivityState = {
  networkAvailable: false,
  networkType: NetworkType.NOTHING,
  networkStrength: NetworkStrength.NOTHING,
};

const online = (networkType: NetworkType): ConnectivityState => ({
  networkAvailable: true,
  networkType,
  networkStrength: NetworkStrength.GOOD,
});

/** The state for each connection type that the device reports. Other types leave the state as it is. */
export const ONLINE_STATES: Partial<Record<string, ConnectivityState>> = {
  wifi: online(NetworkType.MOBILE),
  cellular: online(NetworkType.MOBILE),
  unknown: online(NetworkType.WEB),
};
