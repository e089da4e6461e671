/*
 * Builds networks and services for tests, and provides a `NetworkService` reduced to `current`,
 * `getId` and `getService`. Code under test that calls another method of the service fails.
 */
import { isSignal, signal, type Provider, type Signal } from '@angular/core';
import { ServiceCategory } from '@core/api/schema.generated';
import type { Network, Service } from './network';
import { NetworkService } from './network.service';

/**
 * `own` comes last and replaces whole fields: a test that passes `region` gives its centre and
 * time zone as well.
 */
export const aNetwork = (own: Partial<Network> = {}): Network => ({
  id: 'ydv2-ostrel',
  name: 'Ostrel',
  distance: null,
  createdAt: '2025-01-01T00:00:00Z',
  configV1: null,
  features: [],
  region: { center: { type: 'Point', coordinates: [5, 47] }, timezone: 'Europe/Paris', level: null },
  documentTypes: [],
  poiCategories: [],
  cardIssuer: null,
  profiles: [],
  services: [],
  shops: [{ id: 'vendure:ydv2-ostrel', paymentMethods: { totalItems: 0, items: [] } }],
  navitia: { coverageId: 'ostrel', datasetId: null, commercialModes: [] },
  ...own,
});

export const aService = (id: string, own: Partial<Service> = {}): Service => ({
  id,
  name: id,
  enabled: true,
  category: ServiceCategory.PUBLIC_TRANSPORT,
  state: null,
  type: null,
  position: null,
  requiredDocumentTypes: [],
  requiredCertificationAttributes: [],
  agreements: [],
  qrCodeConfig: null,
  autoSubscription: false,
  ...own,
});

/** Provides the passenger's network. A signal lets a test change it. */
export function provideNetwork(network: Network | null | Signal<Network | null> = aNetwork()): Provider {
  // A given signal is used itself, so setting it later also changes what `getId` and `getService`
  // return. Null stays null and means no network; only an omitted argument gives the default one.
  const current = isSignal(network) ? network : signal(network);
  // Empty without a network, as in the real service.
  const getId = () => current()?.id ?? '';
  const getService = (id: string) => current()?.services.find((service) => service.id === id);
  return { provide: NetworkService, useValue: { current, getId, getService } satisfies Partial<NetworkService> };
}
