import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountInstance } from '@framework/app-builder/integrations/account/accountHooks';

function BaseLogoutTrigger({ instanceId, ...area }: CommonProps & { instanceId?: string }) {
  const { actions } = useAccountInstance(instanceId);
  return <TriggerArea {...area} onPress={() => actions?.logout()} />;
}

export const LogoutTrigger = bindComponent(BaseLogoutTrigger, {});
