import { logError } from '@/core/logging/console';

/** Runs a function and awaits it. A failure is only logged. */
export async function attempt(run?: () => unknown): Promise<void> {
  try {
    await run?.();
  } catch (error) {
    logError(error);
  }
}
