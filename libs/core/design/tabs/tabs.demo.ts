/*
 * Shows the tab bar in six variants. Only the first writes the emitted list back to its source; in
 * the others the choice lives inside each bar. Two bars share one list and still switch
 * independently, because the component works on copies.
 */
import { Component, signal } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { TabDefinition } from './tab-definition';
import { DsTabsComponent } from './tabs.component';

@Component({
  selector: 'app-tabs-demo',
  imports: [DsTabsComponent],
  template: `
    <section>
      <h2>Normal</h2>
      <app-ds-tabs [tabs]="tabs()" (clickOnTab)="tabs.set($event)" />
    </section>
    <section>
      <h2>One can't be chosen</h2>
      <app-ds-tabs [tabs]="disabled" />
    </section>
    <section>
      <h2>Long texts</h2>
      <app-ds-tabs [tabs]="long" />
    </section>
    <section>
      <h2>Icons, in another colour</h2>
      <app-ds-tabs [tabs]="icons" textColor="var(--yd-black)" [iconSize]="32" />
    </section>
    <section>
      <h2>Directions of a line</h2>
      <app-ds-tabs [tabs]="directions" [line]="{ code: 'C3', color: 'd6246e', textColor: 'ffffff' }" />
    </section>
    <section>
      <h2>Over the header's foot</h2>
      <app-ds-tabs [tabs]="disabled" [withRadius]="true" />
    </section>
  `,
})
export class TabsDemo {
  /**
   * A signal, since the template replaces the whole list after each tap. The third tab shows a
   * badge with 2.
   */
  protected readonly tabs = signal<TabDefinition[]>([
    { id: 'Line', text: 'Lignes', active: true },
    { id: 'StopArea', text: 'Arrêts', active: false },
    { id: 'alerts', text: 'Alertes', active: false, length: 2 },
  ]);
  /**
   * The second tab can't be picked, so a bar with this list never emits.
   */
  protected readonly disabled: TabDefinition[] = [
    { id: 1, text: 'Acheter', active: true },
    { id: 2, text: 'Mes titres', active: false, disabled: true },
  ];
  /**
   * The middle tab starts active, which puts the stroke at index 1.
   */
  protected readonly long: TabDefinition[] = [
    { id: 1, text: 'Urbain', active: false },
    { id: 2, text: 'Département', active: true },
    { id: 3, text: 'Toute la région Aubrane', active: false },
  ];
  protected readonly icons: TabDefinition[] = [
    { id: 1, text: 'Arrêts', icon: IconEnum.FAC.STOP_TAB, active: true },
    { id: 2, text: 'Vélos', icon: IconEnum.FAC.VELO, active: false },
  ];
  /**
   * The first id is 0, which still works as a choice: ids are compared with ===, and activeId
   * returns 0 rather than undefined.
   */
  protected readonly directions: TabDefinition[] = [
    { id: 0, text: 'Université Bibliothèque', active: true },
    { id: 1, text: 'Gare Centrale Parvis Sud', active: false },
  ];
}
