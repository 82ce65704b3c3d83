/**
 * The values key the image table in `Loader`, so each needs an entry there.
 */
export enum SpinnerType {
  white = 0,
  black = 1,
  custom = 2,
}
