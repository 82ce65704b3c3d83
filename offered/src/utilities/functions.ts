/** Calls the function with the value, or returns undefined if the value is missing or the condition is false. */
export function applyIfValid<T, R>(
  value: T,
  apply: (value: NonNullable<T>) => R,
  condition = true,
): R | undefined {
  return value !== null && value !== undefined && condition ? apply(value) : undefined;
}

type Complete<T> = { [I in keyof T]: NonNullable<T[I]> };

const isComplete = <T extends readonly unknown[]>(values: T | Complete<T>): values is Complete<T> =>
  values.every((value) => value !== null && value !== undefined);

/** Calls the function with a list of values unless one of them is missing. */
export function multiApplyIfValid<const T extends readonly unknown[], R>(
  values: T | null | undefined,
  apply: (values: Complete<T>) => R,
  condition = true,
): R | undefined {
  return values && condition && isComplete(values) ? apply(values) : undefined;
}

type Bounce<A extends unknown[], R> = R | ((...args: A) => Bounce<A, R>);

/** Calls a function, and then each returned function, until the result is not a function. */
export function trampoline<
  A extends unknown[],
  R extends object | string | number | boolean | null | undefined,
>(start: (...args: A) => Bounce<A, R>): (...args: A) => R {
  return (...args) => {
    let result = start(...args);
    while (typeof result === 'function') result = result(...args);
    return result;
  };
}

/** Ends an exhaustive `switch`: it compiles only if all cases were handled. */
export function assertUnreachable(_value: never): never {
  throw new Error('Unreachable');
}
