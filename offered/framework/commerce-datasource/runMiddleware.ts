/** Runs after an operation with the raw response and its record, and returns the record to use. */
export type MiddlewareFunction<T> = (raw: unknown, normalized: T) => T | Promise<T>;

export async function runMiddleware<T>(
  raw: unknown,
  normalized: T,
  middleware?: MiddlewareFunction<T>,
): Promise<T> {
  return middleware ? middleware(raw, normalized) : normalized;
}
