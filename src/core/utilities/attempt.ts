import { logError } from '@/core/logging/console';

/** Runs a function and waits for its end. A failure is logged, and the caller goes on. */
export async function attempt(run?: () => unknown): Promise<void> {
  try {
    await run?.();
  } catch (error) {
    logError(error);
  }
}
