import { createContext, type PropsWithChildren, useContext, useState, useSyncExternalStore } from 'react';
import { createVisibilityRegistry, type VisibilityController } from './visibilityRegistry';

/**
 * Contains the controller and not the visibility, which changes while a list scrolls: React would search the screens of
 * all tabs for consumers each time.
 */
const ControllerContext = createContext<VisibilityController | undefined>(undefined);

export function BottomTabVisibilityProvider({ children }: PropsWithChildren) {
  const [controller] = useState(createVisibilityRegistry);
  return <ControllerContext value={controller}>{children}</ControllerContext>;
}

/** Returns whether the tab bar is visible. */
export function useBottomTabVisibility(): boolean {
  const controller = useContext(ControllerContext);
  if (!controller) {
    throw new Error('useBottomTabVisibility must be used within BottomTabVisibilityProvider');
  }
  return useSyncExternalStore(controller.subscribe, controller.getCurrentVisibility);
}

/** Returns the functions that show and hide the tab bar. They are stable while the provider is mounted. */
export function useBottomTabVisibilityController(): VisibilityController {
  const controller = useContext(ControllerContext);
  if (!controller) {
    throw new Error('useBottomTabVisibilityContext must be used within BottomTabVisibilityProvider');
  }
  return controller;
}
