import type { ComponentType } from 'react';

/** A screen of the developer menu. Its display name is its title. */
export type DevMenuScreen = ComponentType & { displayName?: string };

export const defineDevMenuScreen = <T extends DevMenuScreen>(displayName: string, component: T): T =>
  Object.assign(component, { displayName });
