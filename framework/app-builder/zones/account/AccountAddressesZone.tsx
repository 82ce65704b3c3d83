import { useAnchorRef } from '@framework/app-builder/components/anchors';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountAddressesInstance } from '@framework/app-builder/integrations/account/accountHooks';
import { View } from 'react-native';
import { type AccountZoneProps, type ProviderProps, PublishedAccount } from './PublishedAccount';

export function AccountAddressesProvider({ children, instanceId }: ProviderProps) {
  const { data: addresses, status } = useAccountAddressesInstance(instanceId);
  return <PublishedAccount value={{ addresses, instanceId, status }}>{children}</PublishedAccount>;
}

const BaseAccountAddressesZone = ({ children, instanceId, ...view }: AccountZoneProps) => (
  <View {...view} ref={useAnchorRef(view.nativeID)}>
    <AccountAddressesProvider instanceId={instanceId}>{children}</AccountAddressesProvider>
  </View>
);

/**
 * Lets the parts inside read the customer's addresses. Repeaters need an expression for them, since the zone offers no
 * list.
 */
export const AccountAddressesZone = bindComponent(BaseAccountAddressesZone, { text: ['instanceId'] });
