import { portalComponents } from '@framework/engagement/portals';
import type { LinkingMethods } from '../components/routing/LinkingMethods';
import type { DataSources } from './getDataSources';
import { getBaseName, type LayoutProps } from './LayoutBuilderObject';
import type { PublishedScreenComponent } from './PublishedScreenComponent';

/** The values that only the app can pass to the components of a page. */
export type AppValues = {
  dataSources?: DataSources;
  /** The functions that follow the links of a page. Those that the feed does not support are missing. */
  linkingMethods: LinkingMethods;
};

const LINKS = ['BackTrigger', 'LinkOpacityTrigger', 'LinkTrigger', 'PopTrigger'];
const SHOP_ZONES = ['CategoryZone', 'ProductIndexZone', 'ProductListZone', 'ProductZone'];

function findValue({ props, type }: PublishedScreenComponent, app: AppValues): LayoutProps | undefined {
  const { dataSources, linkingMethods } = app;
  if (LINKS.includes(getBaseName(type))) return { linkingMethods };
  if (SHOP_ZONES.includes(getBaseName(type))) return { dataSources };
  if (!type.startsWith('PortalOutlet')) return undefined;
  if (!props) throw new Error('A portal outlet of a published page has no props.');
  const name = String(props.name);
  return Object.hasOwn(portalComponents, name) ? { PortalComponent: portalComponents[name] } : undefined;
}

/** Returns the props of a component, with the app's value for its type, if there is one. */
export function injectAppProps(component: PublishedScreenComponent, app: AppValues): LayoutProps | undefined {
  const value = findValue(component, app);
  return value ? { ...component.props, ...value } : component.props;
}
