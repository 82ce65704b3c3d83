import { useAnchorRef } from '@framework/app-builder/components/anchors';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountOrdersInstance } from '@framework/app-builder/integrations/account/accountHooks';
import { View } from 'react-native';
import { IterableProvider } from '../shared/iterableContext';
import { type AccountZoneProps, type ProviderProps, PublishedAccount } from './PublishedAccount';

export function AccountOrdersProvider({ children, instanceId }: ProviderProps) {
  const { data: orders, status } = useAccountOrdersInstance(instanceId);
  return (
    <IterableProvider value={orders}>
      <PublishedAccount value={{ orders, instanceId, status }}>{children}</PublishedAccount>
    </IterableProvider>
  );
}

const BaseAccountOrdersZone = ({ children, instanceId, ...view }: AccountZoneProps) => (
  <View {...view} ref={useAnchorRef(view.nativeID)}>
    <AccountOrdersProvider instanceId={instanceId}>{children}</AccountOrdersProvider>
  </View>
);

/** Lets the parts inside read the customer's orders, and repeat them. */
export const AccountOrdersZone = bindComponent(BaseAccountOrdersZone, { text: ['instanceId'] });
