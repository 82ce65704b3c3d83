import { runRegisteredApp } from '@platform/host';
import { AppRegistry } from 'react-native';

AppRegistry.registerComponent('app', () => {
  // Loaded when the toolkit asks for it, so that all that the app is built on is in place.
  const { App }: typeof import('@/state/App') = require('@/state/App');
  return App;
});
runRegisteredApp('app');
