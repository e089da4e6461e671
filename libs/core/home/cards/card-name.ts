/*
 * Chooses the icon and leading word of a card's heading. A type listed in the table decides alone;
 * the mobility type counts only for other types.
 */
import { IconEnum } from '@core/design/icons/icon-enum';
import type { Icon } from '@core/design/icons/icon';
import { MobilityType } from '@core/foundation/points-of-interest/mobility-type';
import { SourcesEnum } from '@core/foundation/network/services';
import { HomeCardType } from './home-element';

/**
 * Either part may be missing: a railway station has a word but no icon.
 */
interface CardName {
  icon?: Icon;
  /** Translation key of the word before the name. */
  word?: string;
}

const { FAC, FAR, SERVICES } = IconEnum;

/** Icon and first word of a card's heading, by the card's type. */
const names: Record<string, CardName> = {
  [HomeCardType.STOP]: { icon: FAC.STOP_TAB, word: 'other.stop' },
  [HomeCardType.TRAIN]: { word: 'other.railway_station' },
  [SourcesEnum.CITIZ]: { icon: FAR.faCar, word: 'other.station' },
  [SourcesEnum.QUARNEL]: { icon: FAC.PLACE_VELO },
  [SourcesEnum.DESIGNA]: { icon: FAC.DESIGNA, word: 'quenvo.core.mobility.parking' },
  [SourcesEnum.IZIVIA]: { icon: SERVICES['IZIVIA'], word: 'quenvo.core.mobility.parking' },
};

export function nameCard(type: string, mobilityType: string): CardName {
  // Checked first, so a QUARNEL station for bicycle rental keeps PLACE_VELO and gets no word.
  if (names[type]) return names[type];
  const isBikes = mobilityType === (MobilityType.BICYCLE_RENTAL as string);
  // An unknown type with an unknown mobility type still gets the POI icon.
  return isBikes ? { icon: FAC.VELO, word: 'other.station' } : { icon: FAC.POI };
}
