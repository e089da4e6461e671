/*
 * Turns a ticket into a barcode header and back, and tries input that yields no id.
 */
import { convertHexToTicketId, convertTicketToHex } from './uic-barcode';

it('reads the ticket’s id from the header of its barcode', () => {
  const id = 'ticket-é-42';
  const hex = convertTicketToHex({ id, signature: { keyId: 'quenvo-12', signature: '' } });
  expect(hex).toMatch(/^30[\da-f]+$/);
  expect(convertHexToTicketId(hex)).toBe(id);
  // An empty sequence: a readable header, but without a ticket.
  expect(convertHexToTicketId('3000')).toBeNull();
  expect(() => convertHexToTicketId(hex.slice(0, 40))).toThrow();
  expect(() => convertHexToTicketId('no header')).toThrow();
});
