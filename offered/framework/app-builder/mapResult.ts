type Mapping<P, R> = (result: R) => (current: P) => P;

/** Maps a call's result to the new payload of an `AsyncState`. Optional only if the result is already a payload. */
export type SuccessMapping<P, R> = [R] extends [P]
  ? { mapOnSuccess?: Mapping<P, R> }
  : { mapOnSuccess: Mapping<P, R> };

export const mapResult =
  <P, R>(mapOnSuccess?: Mapping<P, R>) =>
  (result: R, current: P): P =>
    // `SuccessMapping` makes the mapping optional only if the result is a payload.
    mapOnSuccess ? mapOnSuccess(result)(current) : (result as unknown as P);
