import type { Spot } from './ground.ts';

export interface Street {
  name: string;
  from: Spot;
  to: Spot;
  /** The highest house number; odd ones stand on the left. */
  lastNumber: number;
}

const street = (name: string, from: Spot, to: Spot): Street => ({
  name,
  from,
  to,
  lastNumber: Math.max(8, Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) / 12)),
});

export const STREETS: Street[] = [
  street('Place de l’Hôtel de Ville', [-60, -40], [70, 40]),
  street('Avenue de la Gare', [20, 60], [90, 1180]),
  street('Rue des Remparts', [90, 1180], [-420, 2300]),
  street('Boulevard de l’Université', [60, 50], [1350, 1330]),
  street('Rue du Campus', [1350, 1330], [2600, 2420]),
  street('Rue du Théâtre', [70, 10], [1160, 60]),
  street('Avenue du Stade', [1160, 60], [3050, -140]),
  street('Quai des Bateliers', [260, -420], [1500, -640]),
  street('Rue du Port', [700, -560], [1580, -1620]),
  street('Avenue du Pont Vieux', [10, -60], [-60, -1520]),
  street('Rue des Tanneurs', [-420, -1040], [620, -1120]),
  street('Rue de la Cité-Jardin', [-60, -1520], [140, -2900]),
  street('Rue des Lavoirs', [-40, -50], [-1060, -1010]),
  street('Route du Lac', [-1060, -1010], [-2500, -2330]),
  street('Rue Molière', [-70, 0], [-1140, 80]),
  street('Avenue de l’Ouest', [-1140, 80], [-3300, -60]),
  street('Rue de la Cathédrale', [-50, 50], [-560, 520]),
  street('Montée du Funiculaire', [-560, 520], [-1120, 1120]),
  street('Chemin de l’Observatoire', [-1120, 1120], [-2060, 2000]),
  street('Boulevard du Nord', [-560, 520], [640, 660]),
  street('Boulevard de l’Est', [640, 660], [720, -360]),
  street('Boulevard de l’Ouest', [-560, 520], [-640, -340]),
  street('Rue des Amandiers', [1350, 1330], [1160, 60]),
  street('Rue des Mésanges', [-1140, 80], [-1120, 1120]),
  street('Impasse de la Tortue', [300, 260], [380, 190]),
];
