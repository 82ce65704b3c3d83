import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { createVisibilityRegistry, type VisibilityController } from './visibilityRegistry';

const VisibilityContext = createContext<boolean | undefined>(undefined);
const ControllerContext = createContext<VisibilityController | undefined>(undefined);

export function BottomTabVisibilityProvider({ children }: PropsWithChildren) {
  const [isVisible, setVisible] = useState(true);
  const [controller] = useState(() => createVisibilityRegistry(setVisible));
  return (
    <ControllerContext value={controller}>
      <VisibilityContext value={isVisible}>{children}</VisibilityContext>
    </ControllerContext>
  );
}

/** Whether the tab bar is shown. */
export function useBottomTabVisibility(): boolean {
  const isVisible = useContext(VisibilityContext);
  if (isVisible === undefined) {
    throw new Error('useBottomTabVisibility must be used within BottomTabVisibilityProvider');
  }
  return isVisible;
}

/** The functions that show and hide the tab bar. They stay the same as long as the provider lives. */
export function useBottomTabVisibilityController(): VisibilityController {
  const controller = useContext(ControllerContext);
  if (!controller) {
    throw new Error('useBottomTabVisibilityContext must be used within BottomTabVisibilityProvider');
  }
  return controller;
}
