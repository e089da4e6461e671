import {
  phosphorBell,
  phosphorCalendarStar,
  phosphorCheckCircle,
  phosphorHourglassMedium,
  phosphorInfo,
  phosphorMegaphone,
  phosphorTicket,
  phosphorTrafficCone,
  phosphorWarning,
  phosphorWarningOctagon,
  phosphorXCircle,
} from '@ng-icons/phosphor-icons/regular';
import type { IconTable } from './icon';

const warning = { svg: phosphorWarning };

/** Icons by severity and by category of a notification. The backend may send categories that have no icon. */
export const NOTIFICATIONS: IconTable = {
  LOW: { svg: phosphorInfo },
  MEDIUM: warning,
  HIGH: warning,
  CRITICAL: { svg: phosphorWarningOctagon },
  ALERT: warning,
  DISRUPTION: warning,
  EVENT: { svg: phosphorCalendarStar },
  FARE: { svg: phosphorTicket },
  INFORMATION: { svg: phosphorInfo },
  NEWS: { svg: phosphorMegaphone },
  OTHER: { svg: phosphorBell },
  TRAFFIC: { svg: phosphorTrafficCone },
  WORKS: { svg: phosphorTrafficCone },
};

/** Icons by state of a supporting document. */
export const DOCUMENTS = {
  ACCEPTED: { svg: phosphorCheckCircle },
  NEW: { svg: phosphorHourglassMedium },
  REFUSED: { svg: phosphorXCircle },
};
