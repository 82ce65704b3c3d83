type Mapping<P, R> = (result: R) => (current: P) => P;

/** The way from a call's result to the payload; needed where a result is no payload itself. */
export type SuccessMapping<P, R> = [R] extends [P]
  ? { mapOnSuccess?: Mapping<P, R> }
  : { mapOnSuccess: Mapping<P, R> };

export const mapResult =
  <P, R>(mapOnSuccess?: Mapping<P, R>) =>
  (result: R, current: P): P =>
    // `SuccessMapping` sees to it.
    mapOnSuccess ? mapOnSuccess(result)(current) : (result as unknown as P);
