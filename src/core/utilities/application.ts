/** Calls the function with a value, unless it is missing or the condition is false; then returns nothing. */
export function applyIfValid<T, R>(
  value: T,
  apply: (value: NonNullable<T>) => R,
  condition = true,
): R | undefined {
  return value !== null && value !== undefined && condition ? apply(value) : undefined;
}
