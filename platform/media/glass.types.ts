export type GlassProps = {
  /** The semi-transparent color of the glass. */
  tint: string;
  /** The color for platforms without glass. */
  plainColor: string;
};
