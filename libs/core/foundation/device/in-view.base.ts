import { DestroyRef, effect, ElementRef, inject, signal, type Signal } from '@angular/core';

type Place = ElementRef<HTMLElement>;

/**
 * Whether any of this component is on the screen, or of the given `part` of it. With a `scrollMargin` such as "200px", already
 * when it is that close.
 */
export function inView(part?: Signal<Place | undefined>, scrollMargin?: string): Signal<boolean> {
  const host = inject<Place>(ElementRef);
  const isInView = signal(false);
  const observer = new IntersectionObserver((entries) => isInView.set(!!entries.at(-1)?.isIntersecting), { scrollMargin });
  effect(() => {
    const place = part ? part() : host;
    if (place) observer.observe(place.nativeElement);
  });
  inject(DestroyRef).onDestroy(() => observer.disconnect());
  return isInView.asReadonly();
}
