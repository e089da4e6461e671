/*
 * Configures the generator that turns the backend's schema and the app's GraphQL documents into
 * TypeScript. Schema types go into one file, and the code for each document goes next to it and
 * imports them from there. Both outputs share the same naming and scalars, so that the names and
 * types in them agree.
 */
import type { CodegenConfig } from '@graphql-codegen/cli';
import { resolverTypes } from '../backend/codegen.ts';

/**
 * One line as a list of points. MultiLineString appends "[]", which makes it "[longitude: number,
 * latitude: number][][]", a list of such lines.
 */
const LINE = 'coordinates: [longitude: number, latitude: number][]';
const config = {
  namingConvention: { typeNames: 'change-case-all#upperCaseFirst', enumValues: 'keep' },
  scalars: {
    ID: 'string',
    Coord: {
      // Both null if the phone's position is unknown.
      input: '[longitude: number | null, latitude: number | null]',
      output: "{ type: 'Point'; coordinates: [longitude: number, latitude: number] }",
    },
    DateTime: 'string',
    DateTimeOffset: 'string',
    JSON: 'unknown',
    LineString: `{ type: 'LineString'; ${LINE}; properties?: { length: number }[] }`,
    MultiLineString: `{ type: 'MultiLineString'; ${LINE}[] }`,
  },
};

/**
 * The resolver types come from the backend's own configuration and are generated in the same run.
 */
export default {
  schema: 'backend/**/*.graphql',
  documents: 'libs/core/api/{fragments,*/*}.graphql',
  generates: {
    ...resolverTypes,
    'libs/core/api/schema.generated.ts': { plugins: ['typescript'], config: { ...config, onlyOperationTypes: true } },
    'libs/core/api/': {
      preset: 'near-operation-file',
      presetConfig: { baseTypesPath: 'schema.generated.ts', extension: '.generated.ts' },
      plugins: ['./tools/operations.ts'],
      config: {
        ...config,
        enumType: 'native',
        importSchemaTypesFrom: 'libs/core/api/schema.generated.ts',
        useTypeImports: true,
        arrayInputCoercion: false,
        // Fragment types appear by name instead of being copied into each operation's type.
        inlineFragmentTypes: 'combine',
        nonOptionalTypename: true,
        skipTypeNameForRoot: true,
      },
    },
  },
} satisfies CodegenConfig;
