import { envs } from '@framework/env/env';
import { CodeBlock } from '../kit';
import { maskSecret } from '../mask';
import { useEnvSwitcher } from './envSwitcherState';

/** Shows the settings of the chosen environment, with its secrets masked. */
export function EnvSwitcherContentPreview() {
  const [chosen] = useEnvSwitcher();
  return <CodeBlock>{JSON.stringify(envs[chosen], maskSecret, 2) ?? ''}</CodeBlock>;
}
