type Mapping<P, R> = (result: R) => (current: P) => P;

/** How the result of a call becomes the payload. The mapping may be left out only where the result is a payload. */
export type SuccessMapping<P, R> = [R] extends [P]
  ? { mapOnSuccess?: Mapping<P, R> }
  : { mapOnSuccess: Mapping<P, R> };

export const mapResult =
  <P, R>(mapOnSuccess?: Mapping<P, R>) =>
  (result: R, current: P): P =>
    // `SuccessMapping` leaves out the mapping only where the result is a payload.
    mapOnSuccess ? mapOnSuccess(result)(current) : (result as unknown as P);
