import type { Position } from './position.types';

/**
 * Finds the device's position as exactly as possible. A position that is no older than `maximumAgeMs` may be used
 * again. Fails with a `PositionFailure`.
 */
export const getPosition = (timeoutMs: number, maximumAgeMs?: number): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      { enableHighAccuracy: true, maximumAge: maximumAgeMs, timeout: timeoutMs },
    );
  });
