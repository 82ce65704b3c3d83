import { componentTable } from './componentTable';
import { LayoutBuilder } from './LayoutBuilder';
import { getBaseName, type LayoutBuilderObject } from './LayoutBuilderObject';

/** Lists the types of a component and its descendants, with the service's ids for them. */
const getComponentEntries = (component: LayoutBuilderObject): { id: number; type: string }[] => {
  const { childObjects = [], type, type_id: id } = component;
  return [...(id ? [{ id, type }] : []), ...childObjects.flatMap(getComponentEntries)];
};

/** Evaluates all components' modules while the page downloads: Metro loads an import when it is first read. */
export const prepareComponents = () =>
  new Promise((resolve) => setTimeout(() => resolve(Object.keys(componentTable))));

/** Registers every component of a page with the layout builder. */
export function makeRegisterUnknownComponent(layout: LayoutBuilderObject): typeof LayoutBuilder {
  for (const type of new Set(getComponentEntries(layout).map((entry) => entry.type))) {
    if (LayoutBuilder.hasComponent(type)) continue;
    const name = getBaseName(type);
    const component = Object.hasOwn(componentTable, name) && componentTable[name];
    if (component) LayoutBuilder.registerComponent(type, component);
    else console.warn(`${type} does not have a default export, failed to load.`);
  }
  return LayoutBuilder;
}
