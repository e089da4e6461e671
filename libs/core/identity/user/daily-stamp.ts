/** `NUMBER_CASES` is the number of stamp pictures that inspectors know. */
export const CryptoValueConstants = { NUMBER_CASES: 19 } as const;

const digitsOf = (text: string) => [...text].reduce((sum, digit) => sum + Number(digit), 0);

/** Returns the number, from 1 to 19, of the picture that all tickets show on this day. It is the same on every phone. */
export function findDailyStamp(date: Date, passphrase: string): number {
  const noon = new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12).getTime();
  const window = Number(String(noon).slice(2, 6));
  const bytes = new TextEncoder().encode(passphrase);
  const sum = [...btoa(String.fromCharCode(...bytes))].reduce((total, character) => total + character.charCodeAt(0), 0);
  return (digitsOf(String(window * sum)) % CryptoValueConstants.NUMBER_CASES) + 1;
}
