import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useAccountInstance } from '../domains/accountHooks';

type Props = CommonProps & { instanceId?: string };
type LoginProps = Props & { password?: string; username?: string };
type CreateAccountProps = Props & {
  email?: string;
  firstName?: string;
  lastName?: string;
  password?: string;
};

function BaseLoginTrigger({ instanceId, password = '', username = '', ...area }: LoginProps) {
  const { actions } = useAccountInstance(instanceId);
  return <TriggerArea {...area} onPress={() => actions?.login({ password, username })} />;
}

function BaseLogoutTrigger({ instanceId, ...area }: Props) {
  const { actions } = useAccountInstance(instanceId);
  return <TriggerArea {...area} onPress={() => actions?.logout()} />;
}

function BaseCreateAccountTrigger(props: CreateAccountProps) {
  const { email = '', firstName = '', instanceId, lastName = '', password = '', ...area } = props;
  const { actions } = useAccountInstance(instanceId);
  const account = { email, firstName, lastName, username: email };
  return <TriggerArea {...area} onPress={() => actions?.create({ account, password })} />;
}

export const LoginTrigger = bindComponent(BaseLoginTrigger, { password: 'text', username: 'text' });
export const LogoutTrigger = bindComponent(BaseLogoutTrigger, {});
export const CreateAccountTrigger = bindComponent(BaseCreateAccountTrigger, {
  email: 'text',
  firstName: 'text',
  instanceId: 'text',
  lastName: 'text',
  password: 'text',
});
