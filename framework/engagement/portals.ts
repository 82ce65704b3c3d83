import type { ComponentType } from 'react';

const portals: Record<string, ComponentType> = {};

/** The app's own components that editors can embed in content, by name. */
export const portalComponents: Readonly<Record<string, ComponentType>> = portals;

export function registerPortalComponent(id: string, component: ComponentType): void {
  portals[id] = component;
}
