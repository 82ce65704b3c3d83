/** Gets an operation's raw answer and the record made of it, and gives what the caller receives. */
export type MiddlewareFunction<T> = (raw: unknown, normalized: T) => T | Promise<T>;

export async function runMiddleware<T>(
  raw: unknown,
  normalized: T,
  middleware?: MiddlewareFunction<T>,
): Promise<T> {
  return middleware ? middleware(raw, normalized) : normalized;
}
