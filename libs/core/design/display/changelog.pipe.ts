import { Pipe, type PipeTransform } from '@angular/core';

/** A release is called after its type, a slash and its version. */
@Pipe({ name: 'changelog' })
export class ChangelogPipe implements PipeTransform {
  transform(releaseName: string, part: string): string | undefined {
    return releaseName.split('/')[part === 'version' ? 1 : 0];
  }
}
