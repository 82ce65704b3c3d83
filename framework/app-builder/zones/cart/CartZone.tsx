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

/** What the shopper is about to buy; repeaters inside draw its lines. */
export const CartZone = bindComponent(BaseCartZone, {});
