/*
 * Reloads the app through Expo, without waiting for the result.
 */
import { reloadAppAsync } from 'expo';

export function restartApp(): void {
  void reloadAppAsync();
}
