import { runRegisteredApp } from '@platform/device/host';
import { limitToPhoneWidth } from '@platform/layout/column';
import { AppRegistry } from 'react-native';

/** The component name that the native Android project expects. */
const NAME = 'main';

AppRegistry.registerComponent(NAME, () => {
  // Required lazily, after everything that the app depends on has been set up.
  const { App }: typeof import('@/shell/App') = require('@/shell/App');
  return App;
});
limitToPhoneWidth();
runRegisteredApp(NAME);
