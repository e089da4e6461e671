/** Returns "850g" or "1.5kg". The gap stands before "kg". */
export const formatGrams = (grams = 0, gap = ''): string => (grams < 1000 ? `${grams}g` : `${(grams / 1000).toFixed(1)}${gap}kg`);
