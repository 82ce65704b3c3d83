export type GlassProps = {
  /** Lies over what is seen through the glass: a colour that lets some of it through. */
  tint: string;
  /** Takes the place of the glass where there is none. */
  plainColor: string;
};
