/*
 * Passes the icon's name to the native module, or "Default" without one.
 */
import { requireNativeModule } from 'expo';

/** See `native/LauncherIcon.kt`. */
type Launcher = { setIcon(name: string): Promise<void> };

export const setAppIcon = (name = 'Default'): Promise<void> =>
  requireNativeModule<Launcher>('LauncherIcon').setIcon(name);
