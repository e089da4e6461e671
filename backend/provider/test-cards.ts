/** Answer of a card's bank: yes, a question to the passenger, or the provider's code for a refusal. */
export type Verdict = 'pays' | 'asks' | 'card_declined' | 'insufficient_funds' | 'expired_card' | 'incorrect_cvc';

interface TestCard {
  number: string;
  brand: string;
  verdict: Verdict;
}

/** The card numbers that the provider publishes for tests. Any other number is refused. */
const TEST_CARDS: TestCard[] = [
  { number: '4242424242424242', brand: 'visa', verdict: 'pays' },
  { number: '5555555555554444', brand: 'mastercard', verdict: 'pays' },
  { number: '378282246310005', brand: 'amex', verdict: 'pays' },
  { number: '4000000000003220', brand: 'visa', verdict: 'asks' },
  { number: '4000000000000002', brand: 'visa', verdict: 'card_declined' },
  { number: '4000000000009995', brand: 'visa', verdict: 'insufficient_funds' },
  { number: '4000000000000069', brand: 'visa', verdict: 'expired_card' },
  { number: '4000000000000127', brand: 'visa', verdict: 'incorrect_cvc' },
];

/** Finds a test card by its number, or by the last four digits, which are all that is stored of a saved card. */
export function findTestCard(digits: string): TestCard {
  const typed = digits.replace(/\D/g, '');
  const known = TEST_CARDS.find(({ number }) => (typed.length > 4 ? number === typed : number.endsWith(typed)));
  return known ?? { number: typed, brand: 'cb', verdict: 'card_declined' };
}
