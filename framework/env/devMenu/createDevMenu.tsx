import type { ReactNode } from 'react';
import { DevMenu, type DevMenuProps } from './DevMenu';

/** Makes a developer menu with some of its props already set. */
export function createDevMenu(presetProps: DevMenuProps): (props: DevMenuProps) => ReactNode {
  // biome-ignore lint/correctness/noComponentHookFactories: made once, when the module that presets it loads.
  const PresetDevMenu = (props: DevMenuProps) => <DevMenu {...presetProps} {...props} />;
  PresetDevMenu.displayName = 'DevMenu';
  return PresetDevMenu;
}
