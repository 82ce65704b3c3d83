import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { portalComponents } from '@framework/engagement/portals';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

type Props = Omit<CommonProps, 'children'> & {
  /** The name by which the app has registered the component. */
  name?: string;
};

/** Shows a component of the app in a page. */
function BasePortalOutlet({ name = '', ...view }: Props) {
  const Component = Object.hasOwn(portalComponents, name) ? portalComponents[name] : undefined;
  return <AnchorView {...view}>{Component && <Component />}</AnchorView>;
}

export const PortalOutlet = bindComponent(BasePortalOutlet, { name: 'text' });
