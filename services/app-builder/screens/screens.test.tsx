import '@/screens/discover/portals/registerPortals';
import { componentTable } from '@framework/app-builder/loader/componentTable';
import { portalComponents } from '@framework/engagement/portals';
import type { Part } from '../part';
import { screens } from './screens';

const listParts = (part: Part): Part[] => [part, ...part.parts.flatMap(listParts)];

test('the app has every component and portal that a published page uses', () => {
  const parts = [...screens.values()].flatMap(listParts);
  const portals = parts.filter(({ kind }) => kind === 'PortalOutlet').map(({ props }) => String(props.name));
  expect(parts.filter(({ kind }) => !Object.hasOwn(componentTable, kind))).toEqual([]);
  expect(portals.filter((name) => !Object.hasOwn(portalComponents, name))).toEqual([]);
});
