/** A beam of light from the middle of a square to its edge: it comes up softly, and is gone soon after its brightest. */
export type LightBeamProps = { color: string; size: number };
