import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

const FOLDER = 'assets/images/hour';

/** Shown when a stop has no departures: an empty stop, where a tumbleweed rolls by. */
@Component({
  selector: 'app-no-passage',
  imports: [TranslatePipe],
  template: `
    @let title = 'schedule.noDataStopsTitle' | translate;
    <h2>{{ title }}</h2>
    <div class="scene">
      <img class="stop" [src]="folder + '/stop-no-passage.svg'" [alt]="title" />
      <img class="shadow" alt="" [src]="folder + '/ombre.svg'" />
      <img class="weed" alt="" [src]="folder + '/no-passage-animation.svg'" />
    </div>
  `,
  styleUrl: './no-passage.component.scss',
  host: { role: 'status' },
})
export class NoPassageComponent {
  protected readonly folder = FOLDER;
}
