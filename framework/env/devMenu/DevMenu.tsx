import { showDevMenu } from '@framework/env/env';
import { lateComponent } from '@platform/lateComponent';
import type { ComponentProps, PropsWithChildren } from 'react';
import { type DevMenuCallbacks, DevMenuContext } from './DevMenuContext';
import { type DevMenuScreen, defineDevMenuScreen } from './defineDevMenuScreen';
import type { VersionOverlay } from './menu/VersionOverlay';
import { ModalContextProvider, ScreenContextProvider } from './menuState';

// All that the menu draws is fetched only by builds that show it.
const DevMenuLayer = lateComponent(() => import('./menu/DevMenuLayer'));
export const EnvSwitcher = defineDevMenuScreen(
  'Env Switcher',
  lateComponent(() => import('./envSwitcher/EnvSwitcher')),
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
          <DevMenuLayer {...overlay} />
        </ScreenContextProvider>
      </ModalContextProvider>
    </DevMenuContext>
  );
}
