import { NavigationEnd, type Router } from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { afterFirstQuestions } from './after-paint';

/** For what the page on its way can do without at first, such as the answers that a start asks for. */
export async function afterNextPage({ events }: Router): Promise<void> {
  await firstValueFrom(events.pipe(filter((event) => event instanceof NavigationEnd)));
  await afterFirstQuestions();
}
