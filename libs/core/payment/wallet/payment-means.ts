/** Ways to fill a wallet. Only bank cards work; the others are shown, but can't be chosen. */
export const JACKPOT_PAYMENT_MEANS = [
  { type: 0, icon: 'far fa-credit-card', title: 'Carte(s) bancaire(s)', chosenTitle: 'Par carte bancaire', enabled: true },
  { type: 1, icon: 'far fa-money-check', title: 'RIB', chosenTitle: 'Par RIB', enabled: false },
  { type: 2, icon: 'fab fa-paypal', title: 'PayPal', chosenTitle: 'Par PayPal', enabled: false },
  { type: 3, icon: 'fab fa-google-pay', title: 'GooglePay', chosenTitle: 'Par GooglePay', enabled: false },
  { type: 4, icon: 'fab fa-apple-pay', title: 'ApplePay', chosenTitle: 'Par ApplePay', enabled: false },
];
