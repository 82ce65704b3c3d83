/** In degrees. */
export type Position = { latitude: number; longitude: number };
/** What the platform's location service fails with. */
export type PositionFailure = { message: string; code: number };
