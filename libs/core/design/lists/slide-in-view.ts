/** Which child of a scrolling row is in view. Their distances count, with whatever lies between them. */
export function findSlideInView({ children, scrollLeft }: HTMLElement): number {
  const slides = [...children] as HTMLElement[];
  const distances = slides.map((slide) => Math.abs(slide.offsetLeft - slides[0].offsetLeft - scrollLeft));
  return Math.max(distances.indexOf(Math.min(...distances)), 0);
}
