import type { Mode } from '../town/lines.ts';

/** Grams of CO₂ per passenger and kilometre. */
const GRAMS: Record<Mode | 'CAR', number> = { BUS: 150, TRAMWAY: 3, FUNICULAR: 3, CAR: 250 };

export const gramsOf = (mode: Mode | 'CAR', metres: number) => Math.round((GRAMS[mode] * metres) / 1000);
