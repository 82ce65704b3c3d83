import { componentTable } from './componentTable';
import { LayoutBuilder } from './LayoutBuilder';
import { getBaseName, type LayoutBuilderObject } from './LayoutBuilderObject';

/** The types that a part and all that lies in it name, with the ids that the service has for them. */
const getComponentEntries = (part: LayoutBuilderObject): { id: number; type: string }[] => {
  const { childObjects = [], type, type_id: id } = part;
  return [...(id ? [{ id, type }] : []), ...childObjects.flatMap(getComponentEntries)];
};

/** A module runs when it is first used. Those of the components do while a page is still on its way. */
export const prepareComponents = () =>
  new Promise((resolve) => setTimeout(() => resolve(Object.keys(componentTable))));

/** Lets the layout builder know every component that a page names. */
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
