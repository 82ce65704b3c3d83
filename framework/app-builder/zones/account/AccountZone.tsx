import { AnchorView } from '@framework/app-builder/components/AnchorView';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountInstance } from '@framework/app-builder/integrations/account/accountHooks';
import { type AccountZoneProps, type ProviderProps, PublishedAccount } from './PublishedAccount';

export function AccountProvider({ children, instanceId }: ProviderProps) {
  const { data: account, status } = useAccountInstance(instanceId);
  return <PublishedAccount value={{ account, instanceId, status }}>{children}</PublishedAccount>;
}

const BaseAccountZone = ({ children, instanceId, ...view }: AccountZoneProps) => (
  <AnchorView {...view}>
    <AccountProvider instanceId={instanceId}>{children}</AccountProvider>
  </AnchorView>
);

/** Provides the account of the signed-in customer. */
export const AccountZone = bindComponent(BaseAccountZone, {});
