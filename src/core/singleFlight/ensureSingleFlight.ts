/**
 * Callers that come while the operation runs share that run. With `cache` the first run's outcome, a failure
 * included, serves every later call too.
 */
export function ensureSingleFlight<T>(
  operation: () => Promise<T>,
  { cache = false }: { cache?: boolean } = {},
): () => Promise<T> {
  let pending: Promise<T> | undefined;
  const start = async () => operation();
  const forget = () => {
    pending = undefined;
  };
  return () => {
    // Forgets the run before anybody sees its outcome: whoever then calls again starts a new one.
    pending ??= cache ? start() : start().finally(forget);
    return pending;
  };
}
