import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = Omit<CommonProps, 'children'> & {
  /** The name of the portal. A portal shows one of the app's own components, which the app has chosen by this name. */
  name?: string;
  PortalComponent?: ComponentType;
};

/** Shows one of the app's own components at its place in a page. */
const BasePortalOutlet = ({ name: _, PortalComponent, ...view }: Props) => (
  <View ref={useAnchorRef(view.nativeID)} {...view}>
    {PortalComponent && <PortalComponent />}
  </View>
);

export const PortalOutlet = bindComponent(BasePortalOutlet, { text: ['name'] });
