export type GlassProps = {
  /** The half-transparent color of the glass. */
  tint: string;
  /** The color where the platform has no glass. */
  plainColor: string;
};
