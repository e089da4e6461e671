import { placeName } from '@core/design/display/place-name';
import type { LineColors } from '@core/design/lines/line-colors';

/** The fields that `app-list` reads from its elements. Each kind of element has only some of them. */
export interface ListElement extends LineColors {
  name?: string | null;
  /** Whether the element is a favourite, or a widget that the home page shows already. */
  isSelectedElement?: boolean | null;
  /** Whether the row is grey, since the outcome of the last tap on its action isn't known yet. */
  isChanging?: boolean;
  haveRealtime?: boolean | null;
  /** "Favorite" for a line that comes from the favourites. */
  source?: string | null;
  haveStopChildrens?: boolean | null;
  hasPMRAccess?: boolean | null;
  stopPoints?: { name?: string | null }[] | null;
  /** Whether all stop points are shown. Stored in the element, so that this outlives the row. */
  expandStopChildrens?: boolean;
  data?: { address?: string | null } | null;
  /** Shown for stations only. */
  distanceString?: string | null;
  trottinette_name?: string | null;
  available?: boolean | null;
}

interface ListKind {
  /** Translation key of the text that an empty list shows. */
  emptyText: string;
  title: (element: ListElement) => string | null | undefined;
  /** Translation key of the word that screen readers say before the name. */
  spoken?: string;
}

const NOTHING_FOUND = 'lines.noElementsWhenSearch';

/** The kinds of element, by the exact value of `type`. */
export const LIST_KINDS: Partial<Record<string, ListKind>> = {
  Line: { emptyText: 'lines.noLinesWhenSearch', title: ({ name }) => placeName(name), spoken: 'other.line' },
  StopArea: { emptyText: 'lines.noStopsWhenSearch', title: ({ name }) => placeName(name), spoken: 'other.stop' },
  bicycle_rental: { emptyText: 'stations.noElementsFind', title: ({ data, name }) => data?.address || name },
  scooter: { emptyText: NOTHING_FOUND, title: ({ trottinette_name }) => trottinette_name },
  widgets: { emptyText: NOTHING_FOUND, title: ({ name }) => name },
};
