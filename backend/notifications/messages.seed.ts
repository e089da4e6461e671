/*
 * Makes a fixed series of messages, in which the index of a message decides everything about it.
 * aMessage picks a story for the index, works out when it is shown and when its event takes place,
 * and lays the story over the defaults. Stories with a fixed place in the series come from
 * SPECIAL, the others rotate through EVERYDAY or ACTIVITIES. Times are hours relative to today, so
 * the mix of coming, current and expired messages stays the same on any day.
 */
import type { NotificationSeverityEnum, NotificationType } from '../schema.generated.ts';
import { LINES } from '../town/lines.ts';
import { STREETS } from '../town/streets.ts';

/** A title and a text in HTML. */
type Text = [title: string, content: string];

/**
 * Times may be negative or above 24: -12 is noon yesterday and 30 is six in the morning tomorrow.
 * An end of null leaves the time open.
 */
export interface MessageRecord {
  id: string;
  type: NotificationType;
  category: string;
  severity: NotificationSeverityEnum;
  /** Codes of the lines concerned. "*" means every line. */
  lines: string[];
  fr: Text;
  en: Text;
  /** Whether the message has a web page, and whether a tap opens that page at once. */
  hasPage: boolean;
  opensItsPage: boolean;
  /** Hours since the beginning of today. */
  shown: { from: number; until: number | null };
  event: { from: number; until: number | null };
  draft: boolean;
}

/**
 * A story has to bring its category, severity and both texts. Whatever else it sets replaces the
 * value that aMessage works out.
 */
type Story = Pick<MessageRecord, 'category' | 'severity' | 'fr' | 'en'> & Partial<MessageRecord>;

const STRIKE: Story = {
  category: 'DISRUPTION',
  severity: 'CRITICAL',
  lines: ['*'],
  fr: ['Grève : un tram et un bus sur trois', '<p>Un service réduit est assuré sur <strong>toutes les lignes</strong>.</p>'],
  en: ['Strike: one tram and one bus in three', '<p>A reduced service runs on <strong>all lines</strong>.</p>'],
};

/**
 * Keys are indexes from 0, while ids count from 1: the story under 5 becomes "message-6". They all
 * lie below ACTIVITY_BEGINS, so these messages have the type INFORMATION. Moving a story to
 * another key also moves its time, unless it sets its own.
 */
const SPECIAL: Record<number, Story> = {
  1: STRIKE,
  5: {
    category: 'TRAFFIC',
    severity: 'HIGH',
    lines: ['C3'],
    event: { from: 0, until: 30 },
    fr: [
      'Ligne C3 : jusqu’à 10 minutes de retard',
      '<p>Un accident ralentit la circulation avenue de la Gare. Les bus passent, mais <strong>en retard</strong>.</p>',
    ],
    en: [
      'Line C3: up to 10 minutes late',
      '<p>An accident slows down traffic in Avenue de la Gare. Buses run <strong>late</strong>.</p>',
    ],
  },
  7: {
    category: 'INFORMATION',
    severity: 'LOW',
    lines: ['N1', 'NOCTAMBULES', 'B'],
    hasPage: true,
    fr: [
      'Les nuits du week-end, un bus toutes les 30 minutes',
      '<p>Les lignes de nuit partent du tram B, devant l’Hôtel de Ville.</p><ul><li>Nocturne 1</li><li>Noctambules</li></ul>',
    ],
    en: ['At weekends, a night bus every 30 minutes', '<p>Night lines leave from tram B, in front of the town hall.</p>'],
  },
  8: {
    category: 'NEWS',
    severity: 'LOW',
    hasPage: true,
    opensItsPage: true,
    fr: ['Le nouveau plan du réseau est arrivé', '<p>Soixante lignes, quatre-vingts arrêts, une seule page.</p>'],
    en: ['The new map of the network is here', '<p>Sixty lines, eighty stops, one page.</p>'],
  },
  // Title and text contain markup and scripts, none of which the app may run.
  10: {
    category: 'LOST_PROPERTY',
    severity: 'MEDIUM',
    fr: [
      'Objets trouvés <b>& rendus</b>',
      '<p onclick="alert(1)">Le guichet est ouvert le samedi.<img src="x" onerror="alert(2)"><script>alert(3)</script></p>',
    ],
    en: ['Lost <b>& found</b>', '<p>The counter is open on Saturdays.<img src="x" onerror="alert(2)"></p>'],
  },
};

/**
 * What aMessage offers to the everyday stories. Each of them takes only the parts that it needs.
 */
interface Place {
  street: string;
  line: string;
  lift: string;
}

const LIFTS = ['Gare Centrale', 'Funiculaire Haut', 'Théâtre', 'Hôpital Sud'];

/**
 * Functions, since their texts name a place that depends on the index. The position in the list
 * counts: with four entries, the one about lifts is used where the index leaves a remainder of 2.
 */
const EVERYDAY: ((place: Place) => Story)[] = [
  ({ street, line }) => ({
    category: 'WORKS',
    severity: 'MEDIUM',
    lines: [line],
    fr: [`Travaux : ${street}`, `<p>La ligne ${line} est déviée. Les arrêts de la rue sont reportés de 200 mètres.</p>`],
    en: [`Works: ${street}`, `<p>Line ${line} takes another way. The street’s stops have moved by 200 metres.</p>`],
  }),
  ({ street }) => ({
    category: 'EVENT',
    severity: 'LOW',
    hasPage: true,
    fr: [`Marché d’artisans : ${street}`, '<p>Des navettes supplémentaires partent du parc relais Ouest.</p>'],
    en: [`Craft market: ${street}`, '<p>More shuttles leave from the western car park.</p>'],
  }),
  ({ lift }) => ({
    category: 'ALERT',
    severity: 'HIGH',
    fr: [`Ascenseur en panne : ${lift}`, '<p>Un agent accompagne les voyageurs en fauteuil jusqu’au quai.</p>'],
    en: [`Lift out of order: ${lift}`, '<p>Staff take passengers in wheelchairs to the platform.</p>'],
  }),
  () => ({
    category: 'FARE',
    severity: 'LOW',
    hasPage: true,
    fr: ['Samedi, un ticket pour deux', '<p>Chaque samedi du mois, un ticket à l’unité vaut pour deux personnes.</p>'],
    en: ['On Saturdays, one ticket for two', '<p>Each Saturday of the month, a single ticket is good for two.</p>'],
  }),
];

/**
 * These name no place, so plain objects will do. All their messages share the texts, of which
 * there are three in turn.
 */
const ACTIVITIES: Story[] = [
  {
    category: 'FARE',
    severity: 'MEDIUM',
    hasPage: true,
    fr: [
      'Abonnement annuel : le renouvellement est ouvert',
      '<p>Le tarif ne change pas pour les renouvellements de ce mois.</p>',
    ],
    en: ['Yearly pass: renewals are open', '<p>The price stays the same for renewals this month.</p>'],
  },
  {
    category: 'NEWS',
    severity: 'LOW',
    fr: ['Trois nouvelles stations de vélos', '<p>Elles ouvrent aux Cordeliers, aux Lavoirs et au Pont Vieux.</p>'],
    en: ['Three new bike stations', '<p>They open at Les Cordeliers, Les Lavoirs and Pont Vieux.</p>'],
  },
  {
    category: 'OTHER',
    severity: 'LOW',
    hasPage: true,
    fr: ['Enquête : vos trajets du mois', '<p>Cinq questions, deux minutes, et dix tickets à gagner.</p>'],
    en: ['Survey: your journeys this month', '<p>Five questions, two minutes, and ten tickets to win.</p>'],
  },
];

/**
 * The first index that is an activity. ACTIVITY_ENDS is the first one after them, so 32 to 49 are
 * activities, 18 in all.
 */
const ACTIVITY_BEGINS = 32;
const ACTIVITY_ENDS = 50;

/** Messages are six hours apart, the newest first. Some aren't published yet, some have expired. */
function aMessage(index: number): MessageRecord {
  const isActivity = index >= ACTIVITY_BEGINS && index < ACTIVITY_ENDS;
  // The remainder by 7 comes first for a reason: stories about lifts have indexes such as 2, 6, 14
  // and 22, and a plain remainder by 4 would name the third lift each time. This way 14 gives the
  // first lift and 22 the second.
  const place = {
    street: STREETS[index % STREETS.length].name,
    line: LINES[(index * 7) % LINES.length].code,
    lift: LIFTS[(index % 7) % LIFTS.length],
  };
  const everyday = isActivity ? ACTIVITIES[index % ACTIVITIES.length] : EVERYDAY[index % EVERYDAY.length](place);
  // Index 0 appears at 30, tomorrow at six, and index 5 at 0, the beginning of today. The last
  // one, 60, dates from 330 hours before that.
  const from = 30 - 6 * index;
  // Every fifth message from index 14 on is shown for 12 hours only. Index 14 runs from -54 to -42
  // and is over whatever the time of day. Indexes 4 and 9 are left out by the second condition.
  const isOver = index % 5 === 4 && index > 10;
  // Every third event begins ten days after its message appears, the others after six hours: index
  // 2 appears at 18 and its event begins at 258.
  const begins = from + (index % 3 === 2 ? 240 : 6);
  // The story comes last, so that its lines, page or event replace the defaults. Of the messages
  // that aren't over, those with an odd index are shown for 30 days and those with an even one
  // without end. An event lasts 100 hours, or has no end if the index is a multiple of 7.
  return {
    id: `message-${index + 1}`,
    type: isActivity ? 'ACTIVITY' : 'INFORMATION',
    lines: [],
    hasPage: false,
    opensItsPage: false,
    shown: { from, until: isOver ? from + 12 : index % 2 ? from + 720 : null },
    event: { from: begins, until: index % 7 ? begins + 100 : null },
    draft: index === 20,
    ...(SPECIAL[index] ?? everyday),
  };
}

/** The first 25 messages belong to the same tab of the app. */
export const MESSAGES = Array.from({ length: 61 }, (_, index) => aMessage(index));
