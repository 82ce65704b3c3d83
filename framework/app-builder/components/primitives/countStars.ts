/**
 * Returns the number of full, half, and empty stars of a rating, rounded to the nearest half. An invalid rating has no
 * stars.
 */
export function countStars(value: number | undefined, base = 5) {
  const rating = typeof value === 'number' ? Math.max(0, value) : Number.NaN;
  if (rating >= base) return { full: base, hasHalf: false, empty: 0 };
  const whole = Math.floor(rating);
  const rest = rating - whole;
  const hasHalf = rest >= 0.25 && rest <= 0.75;
  const full = rest > 0.75 ? whole + 1 : whole;
  return { full, hasHalf, empty: base - full - Number(hasHalf) };
}
