import type { StopAreasByIdQuery, StopAreasLightQuery } from '@core/api/stops/stops.generated';

/** A stop with its stop points, one for each platform or direction. */
export type StopArea = NonNullable<NonNullable<StopAreasLightQuery['network']>['navitia']>['stopAreas']['stopAreas'][number];
/** A stop looked up by its id. It has a label, but no equipment. */
export type StopAreaById = NonNullable<NonNullable<NonNullable<StopAreasByIdQuery['network']>['navitia']>['stopArea']>;
