import type { Position } from './position.types';

/**
 * Where the device is, as exactly as it can tell. What it found less than `maximumAgeMs` ago will do. Fails with a
 * "PositionFailure".
 */
export const getPosition = (timeoutMs: number, maximumAgeMs?: number): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      { enableHighAccuracy: true, maximumAge: maximumAgeMs, timeout: timeoutMs },
    );
  });
