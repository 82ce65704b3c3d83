import { isOk, type Result } from '@framework/results/results';

/** `flatMap` for steps that return a promise. */
export const flatMapAsync =
  <A, B, F>(step: (value: A) => Promise<Result<B, F>>) =>
  async <E>(result: Result<A, E> | Promise<Result<A, E>>): Promise<Result<B, E | F>> => {
    const awaited = await result;
    return isOk(awaited) ? step(awaited.ok) : awaited;
  };
