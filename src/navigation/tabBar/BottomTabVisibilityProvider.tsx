import { createContext, type PropsWithChildren, useContext, useState, useSyncExternalStore } from 'react';
import { createVisibilityRegistry, type VisibilityController } from './visibilityRegistry';

/**
 * Holds no value that changes: React would look through the screens of all tabs for its readers each time the bar hides or
 * comes back, and that is while a list scrolls.
 */
const ControllerContext = createContext<VisibilityController | undefined>(undefined);

export function BottomTabVisibilityProvider({ children }: PropsWithChildren) {
  const [controller] = useState(createVisibilityRegistry);
  return <ControllerContext value={controller}>{children}</ControllerContext>;
}

/** Whether the tab bar is shown. */
export function useBottomTabVisibility(): boolean {
  const controller = useContext(ControllerContext);
  if (!controller) {
    throw new Error('useBottomTabVisibility must be used within BottomTabVisibilityProvider');
  }
  return useSyncExternalStore(controller.subscribe, controller.getCurrentVisibility);
}

/** The functions that show and hide the tab bar. They stay the same as long as the provider lives. */
export function useBottomTabVisibilityController(): VisibilityController {
  const controller = useContext(ControllerContext);
  if (!controller) {
    throw new Error('useBottomTabVisibilityContext must be used within BottomTabVisibilityProvider');
  }
  return controller;
}
