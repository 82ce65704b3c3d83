import type { ComponentType } from 'react';
import { components } from '../components/registered';
import { forms } from '../forms/registered';
import { repeaters } from '../repeaters/registered';
import { zones } from '../zones/registered';

/** Every component that a page may name. It comes with the first page that is shown, not with the app. */
export const componentTable: Readonly<Record<string, ComponentType<never>>> = {
  ...components,
  ...forms,
  ...repeaters,
  ...zones,
};
