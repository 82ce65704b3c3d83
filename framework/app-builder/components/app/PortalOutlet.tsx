import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = Omit<CommonProps, 'children'> & {
  /** Of the portal, as the page was built: by it the app has chosen the component. */
  name?: string;
  PortalComponent?: ComponentType;
};

/** One of the app's own parts, at its place in a page. */
const BasePortalOutlet = ({ name: _, PortalComponent, ...view }: Props) => (
  <View ref={useAnchorRef(view.nativeID)} {...view}>
    {PortalComponent && <PortalComponent />}
  </View>
);

export const PortalOutlet = bindComponent(BasePortalOutlet, { text: ['name'] });
