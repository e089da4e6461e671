/**
 * Returns the index of the child that is in view in a scrolling row. Compares positions, so that gaps between the children count.
 */
export function findSlideInView({ children, scrollLeft }: HTMLElement): number {
  const slides = [...children] as HTMLElement[];
  const distances = slides.map((slide) => Math.abs(slide.offsetLeft - slides[0].offsetLeft - scrollLeft));
  return Math.max(distances.indexOf(Math.min(...distances)), 0);
}
