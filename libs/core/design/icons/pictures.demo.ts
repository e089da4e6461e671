/*
 * Shows the pictures of the app by group, each with its name below. Every group is brought to the
 * same shape, a list of pairs of name and path, so that one template draws them all.
 */
import { Component } from '@angular/core';
import { ZiboImages } from '@core/foundation/pictures/zibo-images';
import { ToastImage } from '@core/foundation/toasts/toast';
import { WEATHER_PICTURES } from '@core/home/weather/weather-conditions';
import { IconEnum } from './icon-enum';

/**
 * An entry is either one name or an object of several names; both end up in one flat list.
 */
const weatherNames = Object.values(WEATHER_PICTURES).flatMap((look) => (typeof look === 'string' ? look : Object.values(look)));
/**
 * The set removes repeated names, because the template tracks pictures by name within a group.
 */
const weather = [...new Set(weatherNames)].map((name) => [name, `libs/core/assets/images/weather/zibo/${name}.svg`] as const);
/**
 * Keeps the paths that stand directly in `IconEnum`. Its groups and vector drawings are objects,
 * so they drop out here.
 */
const singles = Object.entries(IconEnum).filter(
  (entry): entry is [string, string] => typeof entry[1] === 'string' && entry[1].includes('/'),
);

@Component({
  selector: 'app-pictures-demo',
  template: `
    @for (group of groups; track group.name) {
      <section>
        <h2>{{ group.name }}</h2>
        <ul>
          @for (picture of group.pictures; track picture[0]) {
            <li><img alt="" loading="lazy" [src]="picture[1]" />{{ picture[0] }}</li>
          }
        </ul>
      </section>
    }
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(96px, 1fr));
      gap: 12px 8px;
      font-size: var(--t12);
      text-align: center;
      overflow-wrap: anywhere;
    }
    img {
      display: block;
      width: 100%;
      height: 96px;
      object-fit: contain;
    }
  `,
})
export class PicturesDemo {
  protected readonly groups = [
    { name: 'Zibo', pictures: Object.entries(ZiboImages) },
    { name: 'Toasts', pictures: Object.entries(ToastImage) },
    { name: 'Weather', pictures: weather },
    { name: 'Means of transport', pictures: Object.entries(IconEnum.COMMERCIAL_MODE) },
    { name: 'Diagnostic', pictures: Object.entries(IconEnum.DIAGNOSTIC) },
    { name: 'Others', pictures: singles },
  ];
}
