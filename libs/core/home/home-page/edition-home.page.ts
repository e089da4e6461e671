import { Component, computed } from '@angular/core';
import { HOME_PARTS, HomePage } from './home.page';

/** The region's home page: tickets have their place there also on a network without a shop. */
@Component({
  selector: 'app-home',
  imports: HOME_PARTS,
  templateUrl: './home.page.html',
  styleUrl: './home.page.scss',
})
export class EditionHomePage extends HomePage {
  protected override readonly ticketsPlace = computed(() => this.widgets()['tickets']);
}
