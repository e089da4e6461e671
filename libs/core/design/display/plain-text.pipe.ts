import { Pipe, type PipeTransform } from '@angular/core';

/** Removes the tags from markup, for names that a screen reader would read with their tags. */
@Pipe({ name: 'plainText' })
export class PlainTextPipe implements PipeTransform {
  transform(html: string): string {
    return new DOMParser().parseFromString(html, 'text/html').body.textContent;
  }
}
