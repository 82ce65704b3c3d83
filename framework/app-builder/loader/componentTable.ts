import type { ComponentType } from 'react';
import { components } from '../components/registered';
import { forms } from '../forms/registered';
import { repeaters } from '../repeaters/registered';
import { zones } from '../zones/registered';

/** All components that pages can use. The table is loaded with the first visible page, not with the app. */
export const componentTable: Readonly<Record<string, ComponentType<never>>> = {
  ...components,
  ...forms,
  ...repeaters,
  ...zones,
};
