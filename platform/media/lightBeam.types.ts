/** A beam of light from the middle of a square to its edge, with one soft and one sharp side. */
export type LightBeamProps = { color: string; size: number };
