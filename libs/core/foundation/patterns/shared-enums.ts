/** Answers of the device's push permission check. */
export enum PushPermissionState {
  GRANTED = 'granted',
  DENIED = 'denied',
}

/** Names for the states of an order. No shop sends "Delivred": compare with `ORDER_STATES`. */
export enum OrderState {
  AUTHORIZED = 'PaymentAuthorized',
  SETTLED = 'PaymentSettled',
  ADDING = 'AddingItems',
  ARRANGING = 'ArrangingPayment',
  DELIVRED = 'Delivred',
  REFUNDED = 'Refunded',
  CANCELLED = 'Cancelled',
}

/** The states of an order as shops send them. */
export const ORDER_STATES: Record<keyof typeof OrderState, string> = { ...OrderState, DELIVRED: 'Delivered' };

/** Type names of a consumption's transport information. */
export enum ConsumptionType {
  PUBLIC_TRANSPORT = 'PublicTransport',
  BIKE_SHARING = 'BikeSharing',
  CAR_SHARING = 'CarSharing',
  CAR_CHARGING = 'CarCharging',
}

export enum ItineraryFormControl {
  ALL = 'all',
  ARRIVAL = 'arrival',
  DEPARTURE = 'departure',
  ADDRESS = 'address',
}

/** Ids of the planner's algorithm tabs. */
export enum AlgorithmTypeFilter {
  DEFAULT = 'DEFAULT',
  MIN_TRANSFERTS = 'MIN_TRANSFERS',
  MIN_WALKING = 'MIN_WALKING',
  ARRIVAL_FASTEST = 'ARRIVAL_FASTEST',
}

/** Commercial modes that the planner draws with one icon and colour. */
export const SpecificCommercialModes = {
  TER: ['TER', 'Car TER'],
  TRAIN: [
    'Intercités',
    'Intercités 100% Eco',
    'Intercités de nuit',
    'LOCAL_TRAIN',
    'HST',
    'Tram-Train',
    'Transilien',
    'TGV Lyria',
    'RER',
  ],
  BUS: ['Navette', 'Noctilien', 'COACH'],
} as const;
