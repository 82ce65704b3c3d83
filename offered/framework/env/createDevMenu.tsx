import { DevMenu, type DevMenuProps } from '@framework/env/devMenu/DevMenu';
import type { ReactNode } from 'react';

/** Creates a developer menu with preset props. */
export function createDevMenu(presetProps: DevMenuProps): (props: DevMenuProps) => ReactNode {
  // biome-ignore lint/correctness/noComponentHookFactories: created once, when the module with the presets loads.
  const PresetDevMenu = (props: DevMenuProps) => <DevMenu {...presetProps} {...props} />;
  PresetDevMenu.displayName = 'DevMenu';
  return PresetDevMenu;
}
