import type { ComponentType } from 'react';

const portals: Record<string, ComponentType> = {};

/** The app's own components that editors may place in content, by name. */
export const portalComponents: Readonly<Record<string, ComponentType>> = portals;

export function registerPortalComponent(id: string, component: ComponentType): void {
  portals[id] = component;
}

let load = async (): Promise<unknown> => undefined;

/** Returns the module that registers the portals. It loads with the first visible feed. */
export function setPortalLoader(loader: () => Promise<unknown>): void {
  load = loader;
}

export const loadPortals = (): Promise<unknown> => load();
