/** Calls the function with the value, or returns undefined if the value is missing or the condition is false. */
export function applyIfValid<T, R>(
  value: T,
  apply: (value: NonNullable<T>) => R,
  condition = true,
): R | undefined {
  return value !== null && value !== undefined && condition ? apply(value) : undefined;
}
