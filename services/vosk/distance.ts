/** A position on the earth, in degrees. */
export type Position = { latitude: number; longitude: number };

const MILES_PER_DEGREE = 69.1;
export const KM_PER_MILE = 1.609344;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Returns the distance between two positions. It is accurate enough for a city. */
export function milesBetween(from: Position, to: Position): number {
  const { sin, cos, acos, min } = Math;
  const [a, b] = [radians(from.latitude), radians(to.latitude)];
  const angle = acos(min(1, sin(a) * sin(b) + cos(a) * cos(b) * cos(radians(from.longitude - to.longitude))));
  return (angle * 180 * MILES_PER_DEGREE) / Math.PI;
}

/** A member within this distance of a place counts as being there. */
export const NEAR_MILES = 0.5;
