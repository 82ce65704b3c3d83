import { createContext, useContext } from 'react';
import type { DevMenuScreen } from './defineDevMenuScreen';

export type DevMenuCallbacks = {
  /** Runs before the environment is switched, which waits for the promise. */
  onEnvChange?: (name: string) => Promise<void>;
  /** Runs before the app restarts, which waits for the promise. */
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
