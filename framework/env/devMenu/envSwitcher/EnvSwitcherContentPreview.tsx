import { envs } from '@framework/env/env';
import { CodeBlock } from '../kit';
import { maskSecret } from '../mask';
import { useEnvSwitcher } from './envSwitcherState';

/** Shows the settings of the selected environment, with its secrets masked. */
export function EnvSwitcherContentPreview() {
  const [selected] = useEnvSwitcher();
  return <CodeBlock>{JSON.stringify(envs[selected], maskSecret, 2) ?? ''}</CodeBlock>;
}
