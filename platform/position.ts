import type { Position } from './position.types';

/** Where the device is, as exactly as it can tell. Fails with a "PositionFailure". */
export const getPosition = (timeoutMs: number): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      { enableHighAccuracy: true, timeout: timeoutMs },
    );
  });
