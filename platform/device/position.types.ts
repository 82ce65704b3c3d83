/** A position in degrees. */
export type Position = { latitude: number; longitude: number };
/** The error of the platform's location service. */
export type PositionFailure = { message: string; code: number };
