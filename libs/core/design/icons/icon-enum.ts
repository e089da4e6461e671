import { phosphorAppleLogoFill, phosphorHouseFill } from '@ng-icons/phosphor-icons/fill';
import { FAC } from './glyph-icons';
import { FAL } from './light-icons';
import { MOBILITIES, SERVICES } from './mobility-icons';
import { COMMERCIAL_MODE, DIAGNOSTIC } from './picture-icons';
import { FAR } from './regular-icons';
import { FAS } from './solid-icons';
import { DOCUMENTS, NOTIFICATIONS } from './status-icons';

const images = 'libs/core/assets/images';

/** Every icon of the app. The groups hold icons for `app-icon`; a member that is a path is a picture. */
export const IconEnum = {
  FAR,
  FAS,
  FAL,
  FAB: { faApplePay: { svg: phosphorAppleLogoFill } },
  FAC,
  SERVICES,
  MOBILITIES,
  NOTIFICATIONS,
  DOCUMENTS,
  COMMERCIAL_MODE,
  DIAGNOSTIC,
  ACCUEIL: { svg: phosphorHouseFill },
  CARD_RECTO: `${images}/payment/card-recto.svg`,
  CARD_VERSO: `${images}/payment/card-verso.svg`,
  DIRECTION_UNIQUE: `${images}/icons/direction-unique.svg`,
  HOUR_GARE: 'assets/images/hour/gare.svg',
  HOUR_TRAIN: 'assets/images/hour/train.svg',
  INFO: `${images}/icons/info.svg`,
  MIRE: `${images}/icons/mire.svg`,
  NO_PRODUCT: `${images}/tickets/no-product.svg`,
  NO_SCHEDULE: 'assets/images/hour/no-schedule.svg',
  /** Takes the text colour only if it is drawn inline (`ion-icon`) or as a CSS mask. */
  REALTIME: `${images}/icons/realtime.svg`,
  REALTIME_ANIMATE: `${images}/icons/realtime-animate.svg`,
  TARGET: `${images}/icons/target.svg`,
  USER_POSITION: `${images}/icons/user-position.svg`,
};
