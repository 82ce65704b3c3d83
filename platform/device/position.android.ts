import { Accuracy, getCurrentPositionAsync } from 'expo-location';
import type { Position, PositionFailure } from './position.types';

/** The error codes that browsers use for the same failures. */
const UNAVAILABLE = 2;
const TIMED_OUT = 3;

const createFailure = (message: string, code: number): PositionFailure =>
  Object.assign(new Error(message), { code });

export async function getPosition(timeoutMs: number, maximumAgeMs?: number): Promise<Position> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(reject, timeoutMs, createFailure('The location request timed out.', TIMED_OUT));
  });
  const options = {
    accuracy: Accuracy.High,
    // Keeps Android from offering to change the system's settings.
    mayShowUserSettingsDialog: false,
    // The maximum age of the position.
    timeInterval: maximumAgeMs,
  };
  const position = getCurrentPositionAsync(options).catch((error: unknown) => {
    throw createFailure(error instanceof Error ? error.message : String(error), UNAVAILABLE);
  });
  try {
    const { latitude, longitude } = (await Promise.race([position, timeout])).coords;
    return { latitude, longitude };
  } finally {
    clearTimeout(timer);
  }
}
