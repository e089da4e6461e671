/** Hides pictures that can't be loaded, for which browsers draw a broken one. Those with a text (`alt`) stay. */
export function hideTornPictures(): void {
  const show = (isThere: boolean) => (event: Event) => {
    const picture = event.target;
    if (picture instanceof HTMLImageElement && !picture.alt) picture.style.visibility = isThere ? '' : 'hidden';
  };
  addEventListener('error', show(false), true);
  addEventListener('load', show(true), true);
}
