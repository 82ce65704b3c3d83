import type { ComponentType } from 'react';
import { components } from '../components/registered';
import { forms } from '../forms/registered';
import { repeaters } from '../repeaters/registered';
import { zones } from '../zones/registered';
import { getBaseName } from './LayoutBuilderObject';

/** All components that pages can use. The table is loaded with the first visible page, not with the app. */
export const componentTable: Readonly<Record<string, ComponentType<never>>> = {
  ...components,
  ...forms,
  ...repeaters,
  ...zones,
};

/** Finds a component by its type on a page, such as "SerializableTextV22". */
export function findComponent(type: string): ComponentType<never> | undefined {
  const name = getBaseName(type);
  return Object.hasOwn(componentTable, name) ? componentTable[name] : undefined;
}
