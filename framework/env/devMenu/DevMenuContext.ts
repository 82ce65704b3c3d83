import { createContext, useContext } from 'react';
import type { DevMenuScreen } from './defineDevMenuScreen';

export type DevMenuCallbacks = {
  /** Waited for before the app switches to another environment. */
  onEnvChange?: (name: string) => Promise<void>;
  /** Waited for before the app restarts. */
  onRestart?: () => Promise<void>;
};

type DevMenuValue = DevMenuCallbacks & { screens: DevMenuScreen[] };

export const DevMenuContext = createContext<DevMenuValue | undefined>(undefined);
DevMenuContext.displayName = 'DevMenuContext';

export function useDevMenu(): DevMenuValue {
  const menu = useContext(DevMenuContext);
  if (!menu) throw new Error('useDevMenu must be used inside a DevMenuContext.Provider');
  return menu;
}
