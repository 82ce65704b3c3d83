export type GlassProps = {
  /** The half-transparent colour of the glass. */
  tint: string;
  /** The colour where the platform has no glass. */
  plainColor: string;
};
