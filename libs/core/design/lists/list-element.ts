import { placeName } from '@core/design/display/place-name';
import type { LineColors } from '@core/design/lines/line-colors';

/** What a list reads of its elements; each kind reads its own part. */
export interface ListElement extends LineColors {
  name?: string | null;
  /** A favourite, or a widget that the home page shows already. */
  isSelectedElement?: boolean | null;
  /** Grey: it isn't known yet what became of the last tap on its action. */
  isChanging?: boolean;
  haveRealtime?: boolean | null;
  /** "Favorite" for a line that comes from the favourites. */
  source?: string | null;
  haveStopChildrens?: boolean | null;
  hasPMRAccess?: boolean | null;
  stopPoints?: { name?: string | null }[] | null;
  /** All stop points show. Kept here, so that it outlives the row. */
  expandStopChildrens?: boolean;
  data?: { address?: string | null } | null;
  /** Shown in the rows of stations only. */
  distanceString?: string | null;
  trottinette_name?: string | null;
  available?: boolean | null;
}

interface ListKind {
  /** Translation key of what stands in for the rows. */
  emptyText: string;
  title: (element: ListElement) => string | null | undefined;
  /** Translation key of the word that is spoken before the name. */
  spoken?: string;
}

const NOTHING_FOUND = 'lines.noElementsWhenSearch';

/** By the exact name of the kind. */
export const LIST_KINDS: Partial<Record<string, ListKind>> = {
  Line: { emptyText: 'lines.noLinesWhenSearch', title: ({ name }) => placeName(name), spoken: 'other.line' },
  StopArea: { emptyText: 'lines.noStopsWhenSearch', title: ({ name }) => placeName(name), spoken: 'other.stop' },
  bicycle_rental: { emptyText: 'stations.noElementsFind', title: ({ data, name }) => data?.address || name },
  scooter: { emptyText: NOTHING_FOUND, title: ({ trottinette_name }) => trottinette_name },
  widgets: { emptyText: NOTHING_FOUND, title: ({ name }) => name },
};
