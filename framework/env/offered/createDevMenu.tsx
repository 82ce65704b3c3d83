import type { ReactNode } from 'react';
import { DevMenu, type DevMenuProps } from '../devMenu/DevMenu';

/** Creates a developer menu with preset props. */
export function createDevMenu(presetProps: DevMenuProps): (props: DevMenuProps) => ReactNode {
  // biome-ignore lint/correctness/noComponentHookFactories: created once, when the module with the presets loads.
  const PresetDevMenu = (props: DevMenuProps) => <DevMenu {...presetProps} {...props} />;
  PresetDevMenu.displayName = 'DevMenu';
  return PresetDevMenu;
}
