export type HomeWidgetName = 'tickets' | 'ticketsB' | 'nearest' | 'favorites';
export type HomeWidgetKey = 'MTICKET' | 'FAVORITES' | 'NEAREST';

/** A block of the home page that the passenger can move or remove. */
export interface HomeWidget {
  _typename: 'widgets';
  id: number;
  /** Name of the widget, and last part of its translation key "widget.…". */
  name: HomeWidgetName;
  key: HomeWidgetKey;
  isSelectedElement: boolean;
  position: number;
  /** Whether the widget can't be removed. */
  locked: boolean;
  available: boolean;
}

export function homeWidget(id: number, name: HomeWidgetName, key: HomeWidgetKey, position: number, locked = false): HomeWidget {
  return { _typename: 'widgets', id, name, key, isSelectedElement: true, position, locked, available: true };
}

export const CORE_DEFAULT_WIDGETS: HomeWidget[] = [
  homeWidget(1, 'tickets', 'MTICKET', 1, true),
  homeWidget(2, 'favorites', 'FAVORITES', 3),
  homeWidget(3, 'nearest', 'NEAREST', 2),
];
