import { logError } from '@/core/logging/console';

/** Runs something to its end. A failure is logged, and whoever waits goes on. */
export async function attempt(run?: () => unknown): Promise<void> {
  try {
    await run?.();
  } catch (error) {
    logError(error);
  }
}
