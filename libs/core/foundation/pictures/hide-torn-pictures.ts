/** Where a picture got lost, browsers draw a torn one, unless its place is hidden. */
export function hideTornPictures(): void {
  const show = (isThere: boolean) => (event: Event) => {
    const picture = event.target;
    if (picture instanceof HTMLImageElement && !picture.alt) picture.style.visibility = isThere ? '' : 'hidden';
  };
  addEventListener('error', show(false), true);
  addEventListener('load', show(true), true);
}
