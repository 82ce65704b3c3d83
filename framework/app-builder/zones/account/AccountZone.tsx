import { AnchorView } from '@framework/app-builder/components/AnchorView';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountInstance } from '@framework/app-builder/integrations/account/accountHooks';
import { AccountDataProvider, type AccountZoneProps, type ProviderProps } from './AccountDataProvider';

export function AccountProvider({ children, instanceId }: ProviderProps) {
  const { data: account, status } = useAccountInstance(instanceId);
  return <AccountDataProvider value={{ account, instanceId, status }}>{children}</AccountDataProvider>;
}

const BaseAccountZone = ({ children, instanceId, ...view }: AccountZoneProps) => (
  <AnchorView {...view}>
    <AccountProvider instanceId={instanceId}>{children}</AccountProvider>
  </AnchorView>
);

/** Provides the account of the signed-in customer. */
export const AccountZone = bindComponent(BaseAccountZone, {});
