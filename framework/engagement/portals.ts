import type { ComponentType } from 'react';

const portals: Record<string, ComponentType> = {};

/** The app's own components that editors can embed in content, by name. */
export const portalComponents: Readonly<Record<string, ComponentType>> = portals;

export function registerPortalComponent(id: string, component: ComponentType): void {
  portals[id] = component;
}

let load = async (): Promise<unknown> => undefined;

/** Sets the loader of the module that registers the portals. It runs with the first visible feed. */
export function setPortalLoader(loader: () => Promise<unknown>): void {
  load = loader;
}

export const loadPortals = (): Promise<unknown> => load();
