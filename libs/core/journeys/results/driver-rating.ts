/** How many of the five stars are full, half and empty. */
export interface DriverRatingStars {
  full: number;
  half: number;
  empty: number;
}

export function getDriverRating(rating: number | null | undefined): DriverRatingStars | undefined {
  if (!rating) return undefined;
  return { full: Math.floor(rating), half: rating % 1 ? 1 : 0, empty: Math.floor(5 - rating) };
}
