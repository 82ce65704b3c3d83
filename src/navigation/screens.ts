import CreateAccountGate from '@/screens/start/CreateAccountGate/route';
import { StartGateScreen } from '@/screens/start/gate/StartGateScreen';
import CorlaWebView from '@/screens/web/CorlaWebView/route';

/** The screens outside of Home. The start gate is in the first bundle, since guests see it first. */
const screens = {
  StartGate: StartGateScreen,
  CreateAccountGate: CreateAccountGate.component,
  LegalWebView: CorlaWebView.component,
};

export const getRootScreen = (name: keyof typeof screens) => screens[name];
