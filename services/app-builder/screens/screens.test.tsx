import '@/screens/discover/portals/registerPortals';
import { componentTable } from '@framework/app-builder/loader/componentTable';
import { portalComponents } from '@framework/engagement/portals';
import type { PageComponent } from '../component';
import { screens } from './screens';

const listComponents = (root: PageComponent): PageComponent[] => [
  root,
  ...root.children.flatMap(listComponents),
];

test('the app has every component and portal that a published page uses', () => {
  const components = [...screens.values()].flatMap(listComponents);
  const portals = components
    .filter(({ kind }) => kind === 'PortalOutlet')
    .map(({ props }) => String(props.name));
  expect(components.filter(({ kind }) => !Object.hasOwn(componentTable, kind))).toEqual([]);
  expect(portals.filter((name) => !Object.hasOwn(portalComponents, name))).toEqual([]);
});
