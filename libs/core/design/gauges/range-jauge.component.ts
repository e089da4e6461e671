import { Component, input, linkedSignal, output } from '@angular/core';
import { IonRange, type RangeCustomEvent } from '@ionic/angular/ion-range';
import { TranslatePipe } from '@ngx-translate/core';

/** A slider with three places, from good to bad, each with its word below. */
@Component({
  selector: 'app-range-jauge',
  imports: [IonRange, TranslatePipe],
  templateUrl: './range-jauge.component.html',
  styleUrl: './range-jauge.component.scss',
})
export class RangeJaugeComponent {
  readonly activeIndex = input(0);
  readonly jaugeContent = input<string[] | null>([]);
  readonly callback = output<number>();
}
