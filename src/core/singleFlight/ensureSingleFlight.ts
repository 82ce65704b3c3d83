/**
 * Makes calls during a run of the operation share that run's outcome. With `cache` all later calls get the first
 * outcome too, even a failure.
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
    // The run is forgotten before its callers get the outcome, so that a call from there starts a new run.
    pending ??= cache ? start() : start().finally(forget);
    return pending;
  };
}
