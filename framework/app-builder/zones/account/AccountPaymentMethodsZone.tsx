import { AnchorView } from '@framework/app-builder/components/AnchorView';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountPaymentMethodsInstance } from '@framework/app-builder/integrations/account/accountHooks';
import { IterableProvider } from '../shared/iterableContext';
import { AccountDataProvider, type AccountZoneProps, type ProviderProps } from './AccountDataProvider';

export function AccountPaymentMethodsProvider({ children, instanceId }: ProviderProps) {
  const { data: paymentMethods, status } = useAccountPaymentMethodsInstance(instanceId);
  return (
    <IterableProvider value={paymentMethods}>
      <AccountDataProvider value={{ paymentMethods, instanceId, status }}>{children}</AccountDataProvider>
    </IterableProvider>
  );
}

const BaseAccountPaymentMethodsZone = ({ children, instanceId, ...view }: AccountZoneProps) => (
  <AnchorView {...view}>
    <AccountPaymentMethodsProvider instanceId={instanceId}>{children}</AccountPaymentMethodsProvider>
  </AnchorView>
);

/** Provides the customer's payment methods. Repeaters inside render them. */
export const AccountPaymentMethodsZone = bindComponent(BaseAccountPaymentMethodsZone, { instanceId: 'text' });
