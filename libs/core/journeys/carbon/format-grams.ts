/** "850g", "1.5kg" */
export const formatGrams = (grams = 0, gap = ''): string => (grams < 1000 ? `${grams}g` : `${(grams / 1000).toFixed(1)}${gap}kg`);
