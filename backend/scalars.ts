import { GraphQLScalarType } from 'graphql';
import type { Position } from './town/ground.ts';

/** A position. The app sends a pair, with empty halves if the phone has no position, and receives a GeoJSON point. */
const coord = new GraphQLScalarType<Position | null, { type: 'Point'; coordinates: Position }>({
  name: 'Coord',
  serialize: (position) => ({ type: 'Point', coordinates: position as Position }),
  parseValue: (pair) => (Array.isArray(pair) && pair.length === 2 && pair.every(Number.isFinite) ? (pair as Position) : null),
});

const date = (name: string) =>
  new GraphQLScalarType<string, string>({
    name,
    serialize: String,
    parseValue: (text) => {
      if (typeof text !== 'string' || Number.isNaN(Date.parse(text))) throw new TypeError(`${String(text)} is no date`);
      return text;
    },
  });

export const scalars = { Coord: coord, DateTime: date('DateTime'), DateTimeOffset: date('DateTimeOffset') };
