import { useAnchorRef } from '@framework/app-builder/components/anchors';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { View } from 'react-native';
import { CartProvider } from './CartProvider';

const BaseCartZone = ({ children, instanceId, ...view }: CommonProps & { instanceId?: string }) => (
  <View {...view} ref={useAnchorRef(view.nativeID)}>
    <CartProvider instanceId={instanceId}>{children}</CartProvider>
  </View>
);

/** Lets the parts inside read the cart, and repeat its lines. */
export const CartZone = bindComponent(BaseCartZone, {});
