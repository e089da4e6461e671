import { NavigationEnd, type Router } from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { afterFirstQuestions } from './after-paint';

/**
 * Resolves once the page that is being opened is there and has sent its first requests. For requests that it doesn't need at
 * first, such as those of a start.
 */
export async function afterNextPage({ events }: Router): Promise<void> {
  await firstValueFrom(events.pipe(filter((event) => event instanceof NavigationEnd)));
  await afterFirstQuestions();
}
