/** Greeting for a special day. `title` and `text` are translation keys. */
export interface SpecialDayMessage {
  id: string;
  /** Days as "DD/MM". Empty for the passenger's birthday. */
  date: string[];
  title: string;
  text: string;
  icon: string;
  active: boolean;
}

const day = (id: string, date: string[], title: string, text: string, picture: string, active = true): SpecialDayMessage => ({
  id,
  date,
  active,
  title: title === 'hello' ? 'home.hello' : `home.messages.${title}`,
  text: `home.messages.${text}`,
  icon: `assets/images/zibo/zibo-${picture}.svg`,
});

export const SPECIAL_DAY_MESSAGES = [
  day('halloween', ['31/10', '01/11'], 'halloweenTitle', 'halloweenText', 'halloween'),
  day('noel', ['24/12', '25/12'], 'hello', 'christmas', 'noel'),
  day('birthday', [], 'birthdayTitle', 'birthdayText', 'birthday'),
  day('paques', ['04/04'], 'hello', 'paques', 'paques', false),
  day('valentin', ['14/02'], 'hello', 'valentin', 'st-valentin'),
  day('chandeleur', ['02/02'], 'chandeleurTitle', 'chandeleurText', 'chandeleur', false),
];

/** Finds the greeting for today. A fixed date takes precedence over the birthday. Both parameters are "DD/MM". */
export function findSpecialDay(today: string, birthday?: string): SpecialDayMessage | undefined {
  const active = SPECIAL_DAY_MESSAGES.filter((message) => message.active);
  const ownDay = () => (birthday === today ? active.find(({ id }) => id === 'birthday') : undefined);
  return active.find(({ date }) => date.includes(today)) ?? ownDay();
}

/** Formats a date as "DD/MM", by the phone's clock. */
export const toDay = (date: Date): string =>
  [date.getDate(), date.getMonth() + 1].map((part) => String(part).padStart(2, '0')).join('/');
