import type { Notification } from '../schema.generated.ts';
import { dayOf, HOUR, startOfDay, toText } from '../timetable/town-time.ts';
import { LINES } from '../town/lines.ts';
import { MESSAGES, type MessageRecord } from './messages.seed.ts';

export const NETWORK = 'ydv2-ostrel';

interface Search {
  networkId?: string | null;
  lines?: string[] | null;
  draft?: boolean | null;
}

/** Whether a message concerns one of the lines, given by name or code. "*" finds messages for every line. */
const concerns = ({ lines }: MessageRecord, asked: string[] | null | undefined) =>
  !asked?.length || lines.some((code) => asked.includes(code) || asked.includes(lineOf(code)?.name ?? code));

const lineOf = (code: string) => LINES.find((line) => line.code === code);

/** Finds messages, the newest first. */
export const findMessages = ({ networkId, lines, draft }: Search): MessageRecord[] =>
  (networkId ?? NETWORK) === NETWORK
    ? MESSAGES.filter((message) => message.draft === (draft ?? false) && concerns(message, lines))
    : [];

/** Converts a message to the gateway's answer. Its dates are relative to today, so that there are always current messages. */
export function toNotification(message: MessageRecord, address: string, now: number): Notification {
  const today = startOfDay(dayOf(now));
  const at = (hours: number | null) => (hours === null ? null : toText(today + hours * HOUR));
  const { id, type, category, severity, hasPage, opensItsPage, shown, event, fr, en } = message;
  return {
    id,
    type,
    category,
    severity,
    redirectToLink: opensItsPage,
    networks: [NETWORK],
    from: { label: 'Plume' },
    title: fr[0],
    content: fr[1],
    translations: [
      { languageCode: 'fr', title: fr[0], content: fr[1] },
      { languageCode: 'en', title: en[0], content: en[1] },
    ],
    link: hasPage ? `${address}/news/messages/${id}` : null,
    start: at(event.from),
    end: at(event.until),
    displayStart: at(shown.from),
    displayEnd: at(shown.until),
    createdAt: toText(today + (shown.from - 2) * HOUR),
    lines: message.lines.map((code) => lineOf(code)?.name ?? code),
    fullLines: message.lines.flatMap((code) => {
      const line = lineOf(code);
      return line ? [{ id: line.id, code, name: line.name, textColor: line.textColor, lineColor: line.color }] : [];
    }),
  };
}
