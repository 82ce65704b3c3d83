import { showDevMenu } from '@framework/env/env';
import { lazyComponent } from '@platform/network/lazyComponent';
import type { ComponentProps, PropsWithChildren } from 'react';
import { type DevMenuCallbacks, DevMenuContext } from './DevMenuContext';
import { type DevMenuScreen, defineDevMenuScreen } from './defineDevMenuScreen';
import type { VersionOverlay } from './menu/VersionOverlay';
import { ModalContextProvider, ScreenContextProvider } from './menuState';

// The menu's code is loaded only by builds that show the menu.
const DevMenuLayer = lazyComponent(() => import('./menu/DevMenuLayer'));
export const EnvSwitcher = defineDevMenuScreen(
  'Env Switcher',
  lazyComponent(() => import('./envSwitcher/EnvSwitcher')),
);

export type DevMenuProps = PropsWithChildren<
  DevMenuCallbacks & { screens?: DevMenuScreen[] } & ComponentProps<typeof VersionOverlay>
>;

/** Renders its children and, in builds that enable it, the developer menu on top. */
export function DevMenu({ children, screens = [], onEnvChange, onRestart, ...overlay }: DevMenuProps) {
  if (!showDevMenu) return children;
  return (
    <DevMenuContext value={{ screens: [EnvSwitcher, ...screens], onEnvChange, onRestart }}>
      <ModalContextProvider>
        <ScreenContextProvider>
          {children}
          <DevMenuLayer {...overlay} />
        </ScreenContextProvider>
      </ModalContextProvider>
    </DevMenuContext>
  );
}
