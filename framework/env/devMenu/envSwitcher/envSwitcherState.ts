import { envName } from '@framework/env/env';
import { createStateContext } from '../createStateContext';

/** The environment selected in the switcher. The app changes to it only after "Set Environment". */
export const [useEnvSwitcher, EnvSwitcherProvider] = createStateContext(envName);
