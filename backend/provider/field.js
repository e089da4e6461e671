// One field of a card form, in a frame of the provider's own origin: the app's page can't read what is typed.
const { group, type, locale, style = {}, placeholder, showIcon } = JSON.parse(decodeURIComponent(location.hash.slice(1)));
const input = document.querySelector('input');
const isFrench = locale.startsWith('fr');

const CARD = `<svg viewBox="0 0 24 24"><path d="M3 5h18a2 2 0 0 1 2 2v2H1V7a2 2 0 0 1 2-2Zm-2 6h22v6a2 2 0 0 1-2 2H3a2 2 0 0 1-2-2Z"/></svg>`;
const digitsOf = (text) => text.replace(/\D/g, '');
/**
 * Luhn checksum: from the right, every second digit is doubled, less 9 if above 9, and the sum
 * must be a multiple of 10. In 4242424242424242 each pair gives 2 + 8, so eight pairs make 80. No
 * digits at all also pass, so the length is tested first.
 */
const isCardNumber = (digits) =>
  [...digits].reverse().reduce((sum, digit, index) => {
    const value = index % 2 ? digit * 2 : +digit;
    return sum + (value > 9 ? value - 9 : value);
  }, 0) %
    10 ===
  0;

/** Label, format and checks of each of the three fields. */
const KINDS = {
  cardNumber: {
    label: isFrench ? 'Numéro de carte' : 'Card number',
    hint: '1234 1234 1234 1234',
    length: 16,
    // The lookahead adds a space only when another digit follows: 4242 stays as it is and 42424
    // becomes "4242 4".
    format: (digits) => digits.replace(/(\d{4})(?=\d)/g, '$1 '),
    check: (digits) => (digits.length < 15 ? 'incomplete_number' : isCardNumber(digits) ? '' : 'invalid_number'),
  },
  cardExpiry: {
    label: isFrench ? 'Date d’expiration' : 'Expiry date',
    hint: isFrench ? 'MM / AA' : 'MM / YY',
    length: 4,
    // A first digit from 2 to 9 can only be a whole month, so 5 becomes 05. The slash waits for a
    // third digit: 122 becomes "12 / 2".
    format: (digits) => digits.replace(/^([2-9])/, '0$1').replace(/^(\d\d)(\d)/, '$1 / $2'),
    check: (digits) => {
      const [month, year] = [+digits.slice(0, 2), 2000 + +digits.slice(2)];
      if (digits.length < 4 || month < 1 || month > 12) return 'incomplete_expiry';
      // Date counts months from 0, so the typed month names the first day of the month after it.
      // For 12 / 30 that is 1 January 2031, which keeps a card valid through its last month.
      return new Date(year, month) < new Date() ? 'invalid_expiry_year_past' : '';
    },
  },
  cardCvc: {
    label: isFrench ? 'Code de sécurité' : 'Security code',
    hint: 'CVC',
    length: 4,
    format: (digits) => digits,
    check: (digits) => (digits.length < 3 ? 'incomplete_cvc' : ''),
  },
};
const MESSAGES = {
  incomplete_number: ['Your card number is incomplete.', 'Le numéro de votre carte est incomplet.'],
  invalid_number: ['Your card number is invalid.', 'Le numéro de votre carte est invalide.'],
  incomplete_expiry: ['Your card’s expiration date is incomplete.', 'La date d’expiration de votre carte est incomplète.'],
  invalid_expiry_year_past: ['Your card’s expiration year is in the past.', 'L’année d’expiration de votre carte est passée.'],
  incomplete_cvc: ['Your card’s security code is incomplete.', 'Le code de sécurité de votre carte est incomplet.'],
};
const kind = KINDS[type];

/** Applies the app's styles: properties, and states such as "::placeholder" or ":focus" with properties of their own. */
function write(selector, styles) {
  const [states, properties] = [[], []];
  // A nested object becomes a rule of its own, with its key appended to the selector: color red
  // and ":focus" with color blue give input{color:red}input:focus{color:blue}. iconColor is left
  // out because it belongs to the svg, not the input.
  for (const [name, value] of Object.entries(styles))
    if (value instanceof Object) states.push(write(`${selector}${name}`, value));
    else if (name !== 'iconColor') properties.push(`${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}:${value}`);
  return `${selector}{${properties.join(';')}}${states.join('')}`;
}
const sheet = document.createElement('style');
sheet.textContent = ['base', 'complete', 'empty', 'invalid']
  .map((state) => {
    const { iconColor = 'inherit' } = style[state] ?? {};
    return `${write(state === 'base' ? 'input' : `.${state} input`, style[state] ?? {})}${state === 'base' ? 'svg' : `.${state} svg`}{color:${iconColor}}`;
  })
  .join('');
document.head.append(sheet);
if (showIcon) input.insertAdjacentHTML('beforebegin', CARD);
input.placeholder = placeholder ?? kind.hint;
input.setAttribute('aria-label', kind.label);

/** Read by the other fields of the same form, which share this frame's origin. */
window.field = { group, type, digits: () => digitsOf(input.value) };
/**
 * Walks through the frames of the app's page, this one included. Reading a property of a frame
 * from another origin throws, hence the try inside the loop. The group keeps the fields of two
 * forms on one page apart.
 */
const neighbours = () =>
  Array.from({ length: parent.length }, (_, index) => {
    try {
      return parent[index].field;
    } catch {
      return undefined; // a frame of another origin
    }
  }).filter((field) => field?.group === group);

const tell = (event, detail = {}) => parent.postMessage({ from: 'card-field', group, type, event, detail }, '*');

/** An incomplete number isn't reported as an error while it is being typed. */
function change() {
  const digits = digitsOf(input.value);
  const fault = kind.check(digits);
  // With 4242 typed and the cursor still in the field, the fault is known but the body gets no
  // class and no error is sent. Once focus has left, the same digits count as invalid. A full
  // number with a wrong checksum is reported at once.
  const isWrong = fault && digits && (!fault.startsWith('incomplete') || document.activeElement !== input);
  document.body.className = !digits ? 'empty' : isWrong ? 'invalid' : fault ? '' : 'complete';
  const error = isWrong && { type: 'validation_error', code: fault, message: MESSAGES[fault][+isFrench] };
  tell('change', { elementType: type, empty: !digits, complete: !fault, error: error || undefined });
}
input.addEventListener('input', () => {
  // Formatting starts from bare digits each time, so separators don't pile up. Setting the value
  // from code fires no input event, so this doesn't call itself.
  input.value = kind.format(digitsOf(input.value).slice(0, kind.length));
  change();
});
input.addEventListener('focus', () => tell('focus'));
input.addEventListener('blur', () => {
  tell('blur');
  // The verdict depends on focus as well as on the digits, so it is worked out again here.
  change();
});

/**
 * Runs in one frame but gathers the digits of the whole group. A field that isn't there counts as
 * empty and so as incomplete, and the order of KINDS decides which fault is returned. The security
 * code is checked here but not sent.
 */
async function confirm(secret) {
  const typed = Object.fromEntries(neighbours().map((field) => [field.type, field.digits()]));
  const faults = Object.keys(KINDS).map((name) => KINDS[name].check(typed[name] ?? ''));
  const code = faults.find(Boolean);
  if (code) return { error: { type: 'validation_error', code, message: MESSAGES[code][+isFrench] } };
  const { cardNumber: number, cardExpiry } = typed;
  const card = { number, expMonth: +cardExpiry.slice(0, 2), expYear: +cardExpiry.slice(2) };
  const answer = await fetch('confirm', { method: 'POST', body: JSON.stringify({ secret, card }) });
  return answer.json();
}
const ORDERS = {
  focus: () => input.focus(),
  blur: () => input.blur(),
  clear: () => {
    input.value = '';
    change();
  },
  confirm,
};
window.addEventListener('message', async ({ data, source, ports: [port] }) => {
  if (source !== parent || !(data?.order in ORDERS)) return;
  // A failed request becomes null, which the provider's script turns into its connection error.
  // Focus, blur and clear answer with undefined.
  const answer = await Promise.resolve(ORDERS[data.order](data.secret)).catch(() => null);
  port?.postMessage(answer);
});
document.body.className = 'empty';
input.disabled = false;
// Sent last, when the listeners for input and orders are in place.
tell('ready');
