import { IconEnum } from '@core/design/icons/icon-enum';

/** The typical emission of one means of transport. */
export interface CarbonImpactEntry {
  /** Address of a picture. */
  icon: string;
  /** Translation key. */
  label: string;
  /** Three leaves: "active" is green, an empty text is grey. More green leaves mean a lower emission. */
  scale: ('active' | '')[];
  text: string;
}

const { COMMERCIAL_MODE: pictures } = IconEnum;

const row = (icon: string, mode: string, green: number, text: string): CarbonImpactEntry => ({
  icon,
  label: `mobilityType.${mode}`,
  scale: [0, 1, 2].map((mark) => (mark < green ? 'active' : '')),
  text,
});

export const CARBON_IMPACT_TABLE: CarbonImpactEntry[] = [
  row(pictures.METRO, 'METRO', 3, '~4g / km'),
  row(pictures.TRAMWAY, 'TRAMWAY', 3, '~3g / km'),
  row(pictures.TRAIN_SMALL, 'TRAIN', 3, '~6g / km'),
  row(pictures.TER, 'TER', 2, '~30g / km'),
  row(pictures.BUS, 'AUTOBUS', 1, '~60g / km'),
  row(pictures.BUS, 'BUS', 0, '~150g / km'),
  row(pictures.MOTORCYCLE, 'MOTORCYCLE', 0, '~130g / km'),
  row(pictures.CAR, 'CAR', 0, '~250g / km'),
];
