import { AnchorView } from '@framework/app-builder/components/AnchorView';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountOrdersInstance } from '@framework/app-builder/integrations/account/accountHooks';
import { IterableProvider } from '../shared/iterableContext';
import { AccountDataProvider, type AccountZoneProps, type ProviderProps } from './AccountDataProvider';

export function AccountOrdersProvider({ children, instanceId }: ProviderProps) {
  const { data: orders, status } = useAccountOrdersInstance(instanceId);
  return (
    <IterableProvider value={orders}>
      <AccountDataProvider value={{ orders, instanceId, status }}>{children}</AccountDataProvider>
    </IterableProvider>
  );
}

const BaseAccountOrdersZone = ({ children, instanceId, ...view }: AccountZoneProps) => (
  <AnchorView {...view}>
    <AccountOrdersProvider instanceId={instanceId}>{children}</AccountOrdersProvider>
  </AnchorView>
);

/** Provides the customer's orders. Repeaters inside render them. */
export const AccountOrdersZone = bindComponent(BaseAccountOrdersZone, { instanceId: 'text' });
