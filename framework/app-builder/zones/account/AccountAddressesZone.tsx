import { AnchorView } from '@framework/app-builder/components/AnchorView';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountAddressesInstance } from '@framework/app-builder/integrations/account/accountHooks';
import { AccountDataProvider, type AccountZoneProps, type ProviderProps } from './AccountDataProvider';

export function AccountAddressesProvider({ children, instanceId }: ProviderProps) {
  const { data: addresses, status } = useAccountAddressesInstance(instanceId);
  return <AccountDataProvider value={{ addresses, instanceId, status }}>{children}</AccountDataProvider>;
}

const BaseAccountAddressesZone = ({ children, instanceId, ...view }: AccountZoneProps) => (
  <AnchorView {...view}>
    <AccountAddressesProvider instanceId={instanceId}>{children}</AccountAddressesProvider>
  </AnchorView>
);

/** Provides the customer's addresses to expressions only: a `SerializableRepeater` inside needs them as its `data`. */
export const AccountAddressesZone = bindComponent(BaseAccountAddressesZone, { instanceId: 'text' });
