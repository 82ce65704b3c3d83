/**
 * Numbers the three button variants explicitly, so reordering them keeps their values.
 */
export enum CTAButtonTypes {
  primary = 0,
  secondary = 1,
  tertiary = 2,
}
