import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { ComponentType } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

type Props = Omit<CommonProps, 'children'> & {
  /** The name of the portal, by which the app selects the component to show. */
  name?: string;
  /** The app's component of that name, added by `injectAppProps`. */
  PortalComponent?: ComponentType;
};

/** Shows a component of the app in a page. */
const BasePortalOutlet = ({ name: _, PortalComponent, ...view }: Props) => (
  <AnchorView {...view}>{PortalComponent && <PortalComponent />}</AnchorView>
);

export const PortalOutlet = bindComponent(BasePortalOutlet, { name: 'text' });
