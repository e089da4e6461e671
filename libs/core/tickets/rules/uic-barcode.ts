import type { Ticket } from '@core/foundation/passenger/user-state';
import {
  type BaseBlock,
  Constructed,
  fromBER,
  IA5String,
  Integer,
  ObjectIdentifier,
  Primitive,
  Sequence,
  Utf8String,
} from 'asn1js';

const SIGNATURE_KEY_PREFIX = 'quenvo-';
const FCB1 = 'FCB1';
const YONDRA_NUMBER = 7;
const YONDRA = 'yondra';
const ECC_P_256 = '1.2.840.10045.3.1.7';
const ECDSA_256 = '1.2.840.10045.4.3.2';

/** Builds a sequence in which each field is tagged with its place, so that optional ones can be left out. */
function record(fields: Record<number, BaseBlock>): Sequence {
  const value = Object.entries(fields).map(([place, field]) => {
    field.idBlock.tagClass = 3;
    field.idBlock.tagNumber = Number(place);
    return field;
  });
  return new Sequence({ value });
}

/** Returns the header of the UIC's dynamic barcode for a ticket, unsigned and in hexadecimal. */
export function convertTicketToHex({ id, signature }: Pick<Ticket, 'id' | 'signature'>): string {
  const keyId = Number.parseInt(signature?.keyId.replace(SIGNATURE_KEY_PREFIX, '') ?? '', 10);
  if (Number.isNaN(keyId)) throw new Error(`Ticket ${id} names no key`);
  const railTicket = record({ 0: new Utf8String({ value: id }) });
  const dataSequence = new Sequence({ value: [record({ 0: new IA5String({ value: FCB1 }), 1: railTicket })] });
  const level1Data = record({
    0: new Integer({ value: YONDRA_NUMBER }),
    1: new IA5String({ value: YONDRA }),
    2: new Integer({ value: keyId }),
    3: dataSequence,
    4: new ObjectIdentifier({ value: ECC_P_256 }),
    6: new ObjectIdentifier({ value: ECDSA_256 }),
  });
  const level2SignedData = record({ 0: level1Data });
  const header = record({ 0: new IA5String({ value: '#1' }), 1: level2SignedData });
  return Array.from(new Uint8Array(header.toBER()), (byte) => byte.toString(16).padStart(2, '0')).join('');
}

const SEQUENCE_TAG = 16;
/**
 * Tags on the way from the header to the ticket's id: signed data, first level, data sequence, its first record, rail ticket, id.
 */
const WAY_TO_ID = [1, 0, 3, SEQUENCE_TAG, 1, 0];

/** Reads the ticket's id from a header. Null if it holds no ticket. Throws if the text is no header. */
export function convertHexToTicketId(hex: string): string | null {
  const bytes = /^([\da-f]{2})+$/i.test(hex) ? hex.match(/../g)?.map((pair) => Number.parseInt(pair, 16)) : undefined;
  const { offset, result } = fromBER(new Uint8Array(bytes ?? []));
  if (offset === -1) throw new Error(result.error || 'The text is not hexadecimal');
  const id = WAY_TO_ID.reduce<BaseBlock | undefined>(
    (block, tag) =>
      block instanceof Constructed ? block.valueBlock.value.find(({ idBlock }) => idBlock.tagNumber === tag) : undefined,
    result,
  );
  return id instanceof Primitive ? new TextDecoder().decode(id.valueBlock.valueHexView) : null;
}
