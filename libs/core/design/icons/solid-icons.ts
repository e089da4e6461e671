import {
  phosphorArrowLeftBold,
  phosphorArrowRightBold,
  phosphorMinusBold,
  phosphorCheckBold,
  phosphorPlusBold,
  phosphorProhibitBold,
} from '@ng-icons/phosphor-icons/bold';
import {
  phosphorBusFill,
  phosphorCaretDoubleRightFill,
  phosphorPauseFill,
  phosphorPlayFill,
  phosphorStarFill,
  phosphorStarHalfFill,
  phosphorSubwayFill,
  phosphorTrafficConeFill,
  phosphorTrainFill,
  phosphorUserCircleFill,
  phosphorUserSoundFill,
  phosphorWarningFill,
} from '@ng-icons/phosphor-icons/fill';
import { phosphorGenderIntersex, phosphorHouse, phosphorUser } from '@ng-icons/phosphor-icons/regular';

/** Bold and filled icons, for chosen things and for coloured discs. */
export const FAS = {
  faArrowRight: { svg: phosphorArrowRightBold },
  faBan: { svg: phosphorProhibitBold },
  faBus: { svg: phosphorBusFill },
  faCheck: { svg: phosphorCheckBold },
  faChevronDoubleRight: { svg: phosphorCaretDoubleRightFill },
  faMinus: { svg: phosphorMinusBold },
  faPause: { svg: phosphorPauseFill },
  faPersonSign: { svg: phosphorUserSoundFill },
  faPlay: { svg: phosphorPlayFill },
  faPlus: { svg: phosphorPlusBold },
  faStar: { svg: phosphorStarFill },
  faStarHalfStroke: { svg: phosphorStarHalfFill },
  faSubway: { svg: phosphorSubwayFill },
  faTrafficCone: { svg: phosphorTrafficConeFill },
  faTrain: { svg: phosphorTrainFill },
  faTriangleExclamation: { svg: phosphorWarningFill },
  fasArrowLeft: { svg: phosphorArrowLeftBold },
  fasCircleUer: { svg: phosphorUserCircleFill },

  // Outlined, because they stand in labels of fields, beside other outlined icons.
  faHouse: { svg: phosphorHouse },
  faUser: { svg: phosphorUser },
  faVenusMars: { svg: phosphorGenderIntersex },
};
