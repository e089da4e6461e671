/*
 * Imitates the barcode plugin with fixed answers and logs every call. Its one piece of state is a
 * flag in the browser's local storage, which enrolling sets, unenrolling clears and initialising
 * reads, so it outlasts a reload.
 */
import type { Cb2dEnrolment, Cb2dPlugin } from './cb2d-plugin';

const ENROLMENT = 'CB2D_WORDLINE_STORAGE_KEY';

/** An Aztec code that reads "CB2D SAMPLE". */
const SAMPLE =
  'iVBORw0KGgoAAAANSUhEUgAAAFQAAABUAQAAAAA0EC1sAAAAcklEQVR42pXTuQ3AMAxDUW7A/bf8GzCQ5SAto8avIeRDVr5SZ0uzqjR23Bt8GuHOQVu03qzTGXuSNrUnbP3wRK3OyYSHpf1WZ272nKVw3r2lM9qzn16Fw96tVNr7dr3vbLROAO+0Nj5pTGsHZrQp/e//PlcU61C1koRWAAAAAElFTkSuQmCC';

/**
 * Months count from 0 in Date.UTC, so 11 is December and the key expires on 2099-12-31 at midnight
 * UTC.
 */
const DEVICE: Cb2dEnrolment = {
  statusCode: 'OK',
  deviceId: '7f0c1f0e-3a52-4f0b-9d1c-5e8a2b64c913',
  deviceIdSigned: 'MEQCIHQoGJuUP34dc6Hr77/WHW8Q6cll2kgNpEyB2GmkSdQ0AiAMg+Aq9Em/zC+KPUR2hEOAP0NN51wwMHW/8Cxx5X3ekQ==',
  dynamicPublicKey:
    'MFkwEwYHKoZIzj0CAQYIKoZIzj0DAQcDQgAEYz8P7f1h/ppiRZYcw1RuLm/p6CHO54oS64UlBelFlLHsDvaGb6TP0tJKnfjvtBUHZ+P5zoejB556TrN+dAS+fQ==',
  keyExpirationDate: Date.UTC(2099, 11, 31),
};

const TICKET = {
  carriers: ['covoit'],
  identifier: 'SAMPLE',
  nbPassenger: 1,
  productId: 'single',
  productOwner: 'covoit',
  validFrom: '2026-01-01T00:00:00Z',
  validUntil: '2099-12-31T00:00:00Z',
};

const tell = (operation: string) => console.log(`[CB2D Native Plugin] ${operation}: Mocked response`);

/** Stands in for the vendor's plugin in a browser. */
export class Cb2dWeb implements Cb2dPlugin {
  async initialize() {
    tell('initialize');
    // Without a stored entry the empty object is parsed, the flag is undefined, and the phone
    // counts as not enrolled, just as after unenrolling.
    const { enrolled } = JSON.parse(localStorage.getItem(ENROLMENT) ?? '{}') as { enrolled?: boolean };
    return { statusCode: enrolled ? 'ENROLLED' : 'NOT_INITIALIZED' };
  }

  async enroll() {
    tell('enroll');
    localStorage.setItem(ENROLMENT, JSON.stringify({ enrolled: true }));
    return DEVICE;
  }

  async unenroll() {
    tell('unenroll');
    localStorage.setItem(ENROLMENT, JSON.stringify({ enrolled: false }));
  }

  /**
   * Takes no account of the ticket or the flag: it gives the same picture even before an
   * enrolment.
   */
  async generate() {
    tell('generate');
    return { statusCode: 'OK', bitmap: SAMPLE, ticketData: TICKET };
  }

  /** Kept for future editions; none uses it. */
  async echo() {
    tell('echo');
    return { value: 'TEST VALUE' };
  }
}
