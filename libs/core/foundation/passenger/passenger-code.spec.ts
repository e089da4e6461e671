/*
 * Checks which texts are read as a personal code and which are refused.
 */
import { readPassengerCode } from './passenger-code';

// The address with a port also splits into three filled parts; only its second part,
// "//qr.example.org", gives it away.
it.each([
  ['42:Ana:Lopez', 'Ana Lopez'],
  ['42:Jean-Luc:de la Tour:extra', 'Jean-Luc de la Tour'],
  ['42:Ana', undefined],
  ['42::Lopez', undefined],
  ['https://qr.example.org/1/k3f9', undefined],
  ['https://qr.example.org:8080/1/k3f9', undefined],
  ['', undefined],
])('reads %j as the code of %s', (text, name) => {
  const passenger = readPassengerCode(text);
  expect(passenger ? `${passenger.firstName} ${passenger.lastName}` : undefined).toBe(name);
});
