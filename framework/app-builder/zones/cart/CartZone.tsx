import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { CartProvider } from './CartProvider';

const BaseCartZone = ({ children, instanceId, ...view }: CommonProps & { instanceId?: string }) => (
  <AnchorView {...view}>
    <CartProvider instanceId={instanceId}>{children}</CartProvider>
  </AnchorView>
);

/** Provides the cart. Repeaters inside render its lines. */
export const CartZone = bindComponent(BaseCartZone, {});
