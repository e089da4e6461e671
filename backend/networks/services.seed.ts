/*
 * Builds services for the seeds of networks. aService fills in what a description leaves out, and
 * two small helpers turn lists of names into the objects that the schema asks for. Each call makes
 * new objects and arrays, so services built here share no lists with each other.
 */
import type { CertificationAttribute, DocumentType, RequiredDocumentType, Service } from '../schema.generated.ts';

/**
 * Leaves out three fields of the schema's type, so that a service can be written down without
 * them.
 */
export type ServiceRecord = Omit<Service, 'agreements' | 'consumptions' | 'shops'>;

/**
 * Keeps the order of its arguments. The type doubles as the id of its config: "ID_CARD" gives {
 * type: "ID_CARD", config: { id: "ID_CARD", type: "ID_CARD" } }, so the same document has the same
 * config id in every service and profile.
 */
export const documentTypes = (...types: DocumentType[]): RequiredDocumentType[] =>
  types.map((type) => ({ type, config: { id: type, type } }));

/**
 * Wraps each name in an object: "EMAIL" becomes { attribute: "EMAIL" }.
 */
export const attributes = (...names: CertificationAttribute[]) => names.map((attribute) => ({ attribute }));

/**
 * The description is spread last and wins over the defaults. Without further fields a service is
 * enabled and public, requires nothing and isn't subscribed to automatically.
 */
export const aService = (service: Pick<ServiceRecord, 'id' | 'name' | 'category'> & Partial<ServiceRecord>): ServiceRecord => ({
  enabled: true,
  state: 'ENABLED',
  type: 'PUBLIC',
  position: null,
  requiredDocumentTypes: [],
  requiredCertificationAttributes: [],
  qrCodeConfig: null,
  autoSubscription: false,
  ...service,
});

/**
 * Services of every kind: one with automatic subscription, some that require documents, one of another operator, and a hidden
 * one.
 */
export const AUBRANE_SERVICES = [
  aService({
    id: 'aubrane:vosca',
    name: 'Vosca',
    category: 'PUBLIC_TRANSPORT',
    autoSubscription: true,
    requiredCertificationAttributes: attributes('FIRSTNAME', 'LASTNAME', 'EMAIL'),
    requiredDocumentTypes: documentTypes('ID_CARD'),
    // QR codes beside the doors of each vehicle hold its number and its key.
    qrCodeConfig: {
      generator: null,
      regex: '^https://qr\\.example\\.org/\\d+/[0-9a-z]{16}$',
      service: null,
      createdAt: null,
      updatedAt: null,
    },
  }),
  aService({ id: 'aubrane:mob', name: 'Mob', category: 'BIKE_SHARING' }),
  aService({
    id: 'aubrane:citiz',
    name: 'Citiz',
    category: 'CAR_SHARING',
    requiredCertificationAttributes: attributes('LASTNAME', 'FIRSTNAME', 'PHONE', 'BIRTHDATE', 'ADDRESS'),
    requiredDocumentTypes: documentTypes('DRIVER_LICENSE', 'ID_CARD'),
  }),
  aService({ id: 'aubrane:designa', name: 'Designa', category: 'PARKING' }),
  aService({ id: 'aubrane:izivia', name: 'Izivia', category: 'CAR_CHARGING' }),
  aService({
    id: 'aubrane:covoit',
    name: 'Covoit',
    category: 'CAR_SHARING',
    requiredCertificationAttributes: attributes('FIRSTNAME', 'LASTNAME', 'PHONE', 'PROFILE'),
    requiredDocumentTypes: documentTypes('ID_CARD', 'PASSPORT', 'SELFIE_ID_CARD'),
  }),
  aService({ id: 'hautevelle:tobrik', name: 'Tobrik', category: 'BIKE_RENTAL', type: 'EXTERNAL' }),
  aService({ id: 'aubrane:quarnel', name: 'Quarnel', category: 'MOBILITY_AIDS', type: 'INTERNAL' }),
];
