import { StartGateScreen } from '@/screens/start/gate/StartGateScreen';
import { lazyScreen } from './lazyScreen';
import { CheckedScreen } from './tabScreens';

/** The screens outside of Home. The start gate is in the first bundle, since guests see it first. */
const screens = {
  StartGate: StartGateScreen,
  CreateAccountGate: lazyScreen(() => import('@/screens/start/CreateAccountGate/CreateAccount')),
  LegalWebView: () => <CheckedScreen screen="CorlaWebView" />,
};

export const getRootScreen = (name: keyof typeof screens) => screens[name];
