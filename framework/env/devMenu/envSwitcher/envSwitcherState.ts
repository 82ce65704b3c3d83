import { envName } from '@framework/env/env';
import { createStateContext } from '../createStateContext';

/** The environment chosen in the switcher, which need not be the one in force. */
export const [useEnvSwitcher, EnvSwitcherProvider] = createStateContext(envName);
