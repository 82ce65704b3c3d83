import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountInstance } from '@framework/app-builder/integrations/account/accountHooks';

type Props = CommonProps & {
  email?: string;
  firstName?: string;
  instanceId?: string;
  lastName?: string;
  password?: string;
};

function BaseCreateAccountTrigger(props: Props) {
  const { email = '', firstName = '', instanceId, lastName = '', password = '', ...area } = props;
  const { actions } = useAccountInstance(instanceId);
  const account = { email, firstName, lastName, username: email };
  return <TriggerArea {...area} onPress={() => actions?.create({ account, password })} />;
}

export const CreateAccountTrigger = bindComponent(BaseCreateAccountTrigger, {
  email: 'text',
  firstName: 'text',
  instanceId: 'text',
  lastName: 'text',
  password: 'text',
});
