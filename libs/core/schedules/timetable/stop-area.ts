import type { NavitiaOf } from '@core/api/navitia-of';
import type { StopAreasByIdQuery, StopAreasLightQuery } from '@core/api/stops/stops.generated';

/** A stop with its stop points, one for each platform or direction. */
export type StopArea = NavitiaOf<StopAreasLightQuery>['stopAreas']['stopAreas'][number];
/** A stop looked up by its id. It has a label, but no equipment. */
export type StopAreaById = NonNullable<NavitiaOf<StopAreasByIdQuery>['stopArea']>;
