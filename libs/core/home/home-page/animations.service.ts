import { DOCUMENT, inject, Service } from '@angular/core';

const EASING = 'ease-in-out';
const POP: Keyframe[] = [
  { opacity: 0, transform: 'translateZ(1px) scale(0.8)' },
  { offset: 0.7, opacity: 0.8, transform: 'translateZ(1px) scale(1.1)' },
  { opacity: 1, transform: 'translateZ(1px) scale(1)' },
];

/** Animations that play once when a page opens. None if the phone is set to reduce motion. */
@Service()
export class AnimationsService {
  private readonly document = inject(DOCUMENT);

  /** Moves the home page up from below, fades in its texts, then shows the buttons to the planner. */
  async animateHomeElements(): Promise<void> {
    const rise = [{ transform: 'translateY(100%)' }, { transform: 'translateY(0)' }];
    const risen = this.play('translate-element', rise, 500);
    for (const element of this.find('opacity-element')) this.animate(element, [{ opacity: 0 }, { opacity: 1 }], 400, 500);
    this.play('home__yd-actions', POP, 300, 900);
    await risen?.finished;
  }

  animationDetailLine(): void {
    this.play('line__yd-actions', POP, 300);
  }

  private find(className: string): Element[] {
    const isStill = this.document.defaultView?.matchMedia('(prefers-reduced-motion: reduce)').matches;
    return isStill ? [] : [...this.document.getElementsByClassName(className)];
  }

  private play(className: string, keyframes: Keyframe[], duration: number, delay = 0): Animation | undefined {
    const [first] = this.find(className);
    return first && this.animate(first, keyframes, duration, delay);
  }

  /** Keeps no transform after the animation: fixed elements inside would be positioned by this element instead of the screen. */
  private animate(element: Element, keyframes: Keyframe[], duration: number, delay: number): Animation {
    return element.animate(keyframes, { duration, delay, easing: EASING, fill: 'backwards' });
  }
}
