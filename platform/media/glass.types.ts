export type GlassProps = {
  /** The semi-transparent color of the glass. */
  tint: string;
  /** An opaque color for platforms that can't render glass. */
  fallbackColor: string;
};
