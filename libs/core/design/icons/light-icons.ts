import {
  phosphorArrowLeftLight,
  phosphorArrowsLeftRightLight,
  phosphorBugLight,
  phosphorCakeLight,
  phosphorMapPinAreaLight,
  phosphorMapPinLight,
  phosphorPencilLineLight,
  phosphorStarLight,
  phosphorTagLight,
  phosphorTrashLight,
  phosphorUserPlusLight,
  phosphorUsersLight,
  phosphorUsersThreeLight,
  phosphorWarningLight,
} from '@ng-icons/phosphor-icons/light';

/** Thin icons, for large sizes. */
export const FAL = {
  faBirthdayCake: { svg: phosphorCakeLight },
  faBug: { svg: phosphorBugLight },
  faLocationPin: { svg: phosphorMapPinLight },
  faMapMarkedAlt: { svg: phosphorMapPinAreaLight },
  faPenLine: { svg: phosphorPencilLineLight },
  faRightLeftLarge: { svg: phosphorArrowsLeftRightLight },
  faTag: { svg: phosphorTagLight },
  faTrash: { svg: phosphorTrashLight },
  faTriangleExclamation: { svg: phosphorWarningLight },
  faUserGroup: { svg: phosphorUsersLight },
  faUserPlus: { svg: phosphorUserPlusLight },
  falArrowLeft: { svg: phosphorArrowLeftLight },
  falStar: { svg: phosphorStarLight },
  falUsers: { svg: phosphorUsersThreeLight },
};
