import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountInstance } from '@framework/app-builder/integrations/account/accountHooks';

type Props = CommonProps & { instanceId?: string; password?: string; username?: string };

function BaseLoginTrigger({ instanceId, password = '', username = '', ...area }: Props) {
  const { actions } = useAccountInstance(instanceId);
  return <TriggerArea {...area} onPress={() => actions?.login({ password, username })} />;
}

export const LoginTrigger = bindComponent(BaseLoginTrigger, { password: 'text', username: 'text' });
