import { Pipe, type PipeTransform } from '@angular/core';

/** What markup says: a spoken name would read its tags aloud. */
@Pipe({ name: 'plainText' })
export class PlainTextPipe implements PipeTransform {
  transform(html: string): string {
    return new DOMParser().parseFromString(html, 'text/html').body.textContent;
  }
}
