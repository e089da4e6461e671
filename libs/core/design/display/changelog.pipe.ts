import { Pipe, type PipeTransform } from '@angular/core';

/** Returns the type or the version of a release, whose name is both with a slash between: "release/10.0.9". */
@Pipe({ name: 'changelog' })
export class ChangelogPipe implements PipeTransform {
  transform(releaseName: string, part: string): string | undefined {
    return releaseName.split('/')[part === 'version' ? 1 : 0];
  }
}
