import type { Position } from './position.types';

/**
 * Returns the device's position as exactly as possible. A cached position may be up to `maximumAgeMs` old. Fails with a
 * `PositionFailure`.
 */
export const getPosition = (timeoutMs: number, maximumAgeMs?: number): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      { enableHighAccuracy: true, maximumAge: maximumAgeMs, timeout: timeoutMs },
    );
  });
