import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { PartView } from '@framework/app-builder/components/PartView';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { CartProvider } from './CartProvider';

const BaseCartZone = ({ children, instanceId, ...view }: CommonProps & { instanceId?: string }) => (
  <PartView {...view}>
    <CartProvider instanceId={instanceId}>{children}</CartProvider>
  </PartView>
);

/** Provides the cart, whose lines can be repeated. */
export const CartZone = bindComponent(BaseCartZone, {});
