/*
 * Shows the lists side by side with sample data: lines, stops, stations, scooters, widgets, and
 * the empty and loading states. The lists only emit what was tapped or moved; this component
 * answers by setting `lines`, `chosen` or `tapped`, and the new value flows back into the
 * template. `tapped` and `order` are printed as text, so that the result of an action can be read
 * from the page.
 */
import { Component, inject, signal } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import type { ListElement } from './list-element';
import { ListComponent } from './list.component';
import { SelectedComponent, type SelectedElement } from './selected.component';

/**
 * Covers a selected line, a white badge, a name in capitals and a very long name. `followed` picks
 * two of them by index, so the order matters.
 */
const LINES: ListElement[] = [
  {
    code: 'C3',
    name: 'Gare centrale - Université',
    color: 'd6246e',
    textColor: 'ffffff',
    haveRealtime: true,
    isSelectedElement: true,
  },
  { code: 'B', name: 'LES TANNERIES - PONT-AUX-MOINES', color: 'ffffff', textColor: '000000', haveRealtime: true },
  { code: 'A', name: 'Port Fluvial', color: 'ffd400', textColor: 'ffffff', source: 'Favorite' },
  {
    code: 'EXPRESS 2-14',
    name: 'Saint-Aubin-les-Vannes Hôpital Nord par la place du marché',
    color: '0b7347',
    textColor: 'ffffff',
  },
];

@Component({
  selector: 'app-lists-demo',
  imports: [ListComponent, SelectedComponent],
  template: `
    <section>
      <h2>Lines</h2>
      <app-list
        type="Line"
        [elements]="lines()"
        (callBackClickToggleSelected)="toggle($event.element)"
        (callbackClickElement)="tell($event.element)"
      />
      <p data-testid="tapped">{{ tapped() }}</p>
    </section>
    <section>
      <h2>Lines to follow</h2>
      <app-list type="Line" [elements]="lines()" [isNotification]="true" [enableNotificationList]="followed" />
    </section>
    <section>
      <h2>Stops</h2>
      <app-list type="StopArea" [elements]="stops" [isFavorite]="true" />
    </section>
    <section>
      <h2>Stations, scooters, widgets</h2>
      <app-list type="bicycle_rental" [elements]="stations" [isFavorite]="true" />
      <br />
      <app-list type="scooter" [elements]="scooters" />
      <br />
      <app-list type="widgets" [elements]="widgets" [size]="10" />
    </section>
    <section>
      <h2>Empty, loading</h2>
      <app-list type="StopArea" [elements]="[]" />
      <app-list type="loadingLines" [elements]="[{}, {}, {}]" />
      <br />
      <app-list type="loadingStops" [elements]="[{}, {}]" />
    </section>
    <section>
      <h2>Chosen widgets: drag them, or use the arrows on a handle</h2>
      <app-selected
        type="widgets"
        [elements]="chosen()"
        (callbackDrag)="chosen.set($event.elements)"
        (callbackRemoveSelected)="remove($event.element)"
      />
      <p data-testid="order">{{ order() }}</p>
    </section>
    <section>
      <h2>Favourite lines and stops, loading</h2>
      <app-selected type="Line" [elements]="favouriteLines" />
      <br />
      <app-selected type="StopArea" [elements]="stops" />
      <br />
      <app-selected type="loading" [elements]="[{}, {}]" />
    </section>
  `,
})
export class ListsDemo {
  protected readonly tapped = signal('');
  protected readonly lines = signal(LINES);
  /**
   * Gives the list to follow all its cases: the first has the source "Favorite" and gets no
   * action, the second can be unfollowed, and the two other lines can be followed. Lines are
   * matched by name, so a copy made by toggle() still counts as followed.
   */
  protected readonly followed = [LINES[2], LINES[3]];
  /**
   * The second stop has five platforms: three are shown at first, and the button stands for the
   * other two.
   */
  protected readonly stops: ListElement[] = [
    { name: 'HÔTEL DE VILLE', hasPMRAccess: true, isSelectedElement: true },
    {
      name: 'Gare Centrale',
      haveStopChildrens: true,
      stopPoints: ['Quai A', 'Quai B', 'Quai C', 'Quai D', 'Parvis Sud'].map((name) => ({ name })),
    },
  ];
  protected readonly stations: ListElement[] = [
    { name: 'Station 12', data: { address: '3 quai des Bateliers' }, distanceString: '300 m' },
    { name: 'Station 14' },
  ];
  protected readonly scooters: ListElement[] = [{ trottinette_name: 'Trottinette 4471' }];
  /**
   * "tickets" is selected already, so the list leaves it out and shows two rows.
   */
  protected readonly widgets: ListElement[] = [
    { name: 'nearest', available: true },
    { name: 'favorites', available: true },
    { name: 'tickets', available: true, isSelectedElement: true },
  ];
  /**
   * Wraps each line, because app-selected expects the badge colours under `line` and the name
   * beside it.
   */
  protected readonly favouriteLines = LINES.map((line) => ({ name: line.name, line }));
  /**
   * No widget has a position yet; app-selected numbers them all on the first move.
   */
  protected readonly chosen = signal<SelectedElement[]>([
    { name: 'tickets', locked: true },
    { name: 'nearest' },
    { name: 'favorites' },
  ]);
  /**
   * Reads the signal whenever the template calls it, so the text follows each change. It starts as
   * "tickets -, nearest -, favorites -"; after "nearest" is moved to the top it is "nearest 0,
   * tickets 1, favorites 2".
   */
  protected readonly order = () =>
    this.chosen()
      .map(({ name, position }) => `${name} ${position ?? '-'}`)
      .join(', ');

  constructor() {
    // Set before the lists read it: by default they show no stop points.
    inject(ConfigService).set({ 'navitia.stops.childrens.show': true });
  }

  protected tell({ name }: ListElement): void {
    this.tapped.set(name ?? '');
  }

  /**
   * Puts a changed copy into a new array instead of changing the line itself: the signal notifies
   * only for a new reference, and LINES keeps its initial values. The line is found by identity,
   * so it has to be the object that the list emitted.
   */
  protected toggle(line: ListElement): void {
    const isSelectedElement = !line.isSelectedElement;
    this.lines.update((lines) => lines.map((other) => (other === line ? { ...line, isSelectedElement } : other)));
  }

  /**
   * Comparing by identity works after a move too, since app-selected reorders the array but keeps
   * the objects.
   */
  protected remove(widget: SelectedElement): void {
    this.chosen.update((widgets) => widgets.filter((other) => other !== widget));
  }
}
