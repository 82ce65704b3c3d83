import type { ComponentType } from 'react';

const portals: Record<string, ComponentType> = {};

/** The app's own components that content may place, by the names it knows them by. */
export const portalComponents: Readonly<Record<string, ComponentType>> = portals;

/** A portal does so when its module loads. */
export function registerPortalComponent(id: string, component: ComponentType): void {
  portals[id] = component;
}
