import { NavigationEnd, type Router } from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { afterFirstQuestions } from './after-paint';

/** Resolves once the page on its way has opened: for questions that it can do without at first, such as those of a start. */
export async function afterNextPage({ events }: Router): Promise<void> {
  await firstValueFrom(events.pipe(filter((event) => event instanceof NavigationEnd)));
  await afterFirstQuestions();
}
