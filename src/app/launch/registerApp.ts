import { standInColumn } from '@platform/column';
import { runRegisteredApp } from '@platform/host';
import { AppRegistry } from 'react-native';

/** Android's project asks for the app by this name. */
const NAME = 'main';

AppRegistry.registerComponent(NAME, () => {
  // Loaded when the toolkit asks for it, so that all that the app is built on is in place.
  const { App }: typeof import('@/app/App') = require('@/app/App');
  return App;
});
standInColumn();
runRegisteredApp(NAME);
