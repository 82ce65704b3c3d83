import CreateAccountGate from '@/screens/start/CreateAccountGate/route';
import { StartGateScreen } from '@/screens/start/gate/StartGateScreen';
import CorlaWebView from '@/screens/web/CorlaWebView/route';

/** The screens before Home. What a guest sees first comes with the app itself. */
const screens = {
  StartGate: StartGateScreen,
  CreateAccountGate: CreateAccountGate.component,
  LegalWebView: CorlaWebView.component,
};

export const getScreen = (name: keyof typeof screens) => screens[name];
