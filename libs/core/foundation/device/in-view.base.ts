import { afterNextRender, DestroyRef, ElementRef, inject, signal, type Signal } from '@angular/core';

/** Whether any of this component is on the screen. */
export function inView(): Signal<boolean> {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const isInView = signal(false);
  const observer = new IntersectionObserver((entries) => isInView.set(!!entries.at(-1)?.isIntersecting));
  afterNextRender(() => observer.observe(host));
  inject(DestroyRef).onDestroy(() => observer.disconnect());
  return isInView.asReadonly();
}
