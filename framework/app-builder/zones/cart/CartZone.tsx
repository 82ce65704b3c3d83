import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { PartView } from '@framework/app-builder/components/PartView';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { CartProvider } from './CartProvider';

const BaseCartZone = ({ children, instanceId, ...view }: CommonProps & { instanceId?: string }) => (
  <PartView {...view}>
    <CartProvider instanceId={instanceId}>{children}</CartProvider>
  </PartView>
);

/** Lets the parts inside read the cart, and repeat its lines. */
export const CartZone = bindComponent(BaseCartZone, {});
