import { showDevMenu } from '@framework/env/env';
import { type ComponentProps, lazy, type PropsWithChildren, Suspense } from 'react';
import { type DevMenuCallbacks, DevMenuContext } from './DevMenuContext';
import { type DevMenuScreen, defineDevMenuScreen } from './defineDevMenuScreen';
import type { VersionOverlay } from './menu/VersionOverlay';
import { ModalContextProvider, ScreenContextProvider } from './menuState';

// All that the menu draws is fetched only by builds that show it.
const DevMenuLayer = lazy(() => import('./menu/DevMenuLayer'));
export const EnvSwitcher = defineDevMenuScreen(
  'Env Switcher',
  lazy(() => import('./envSwitcher/EnvSwitcher')),
);

export type DevMenuProps = PropsWithChildren<
  DevMenuCallbacks & { screens?: DevMenuScreen[] } & ComponentProps<typeof VersionOverlay>
>;

/** Lays the developer menu over its children, in builds that show it. */
export function DevMenu({ children, screens = [], onEnvChange, onRestart, ...overlay }: DevMenuProps) {
  if (!showDevMenu) return children;
  return (
    <DevMenuContext value={{ screens: [EnvSwitcher, ...screens], onEnvChange, onRestart }}>
      <ModalContextProvider>
        <ScreenContextProvider>
          {children}
          <Suspense>
            <DevMenuLayer {...overlay} />
          </Suspense>
        </ScreenContextProvider>
      </ModalContextProvider>
    </DevMenuContext>
  );
}
