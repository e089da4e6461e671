import { AnimationController } from '@ionic/angular/animation-controller';
import type { AnimationBuilder } from '@ionic/angular';

const animations = new AnimationController();

/** Fades both pages for 200 ms. */
export const fadeNavAnimation: AnimationBuilder = (_outlet, { enteringEl, leavingEl }) => {
  const fade = (page: HTMLElement, from: number, to: number) =>
    animations
      .create()
      .addElement(page)
      .duration(200)
      .easing('ease-in-out')
      .keyframes([
        { offset: 0, opacity: from },
        { offset: 1, opacity: to },
      ]);
  const entering = fade(enteringEl, 0.6, 1).fill('both').beforeRemoveClass('ion-page-invisible');
  const together = animations.create().addAnimation(entering);
  // After the animation, the page that is being left stays for a moment at full opacity, so it must lie below the new one.
  return leavingEl ? together.addAnimation(fade(leavingEl, 0.8, 0.1).afterStyles({ 'z-index': '98' })) : together;
};
