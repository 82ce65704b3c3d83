import './runtime';
import { AppRegistry } from 'react-native';

/** Runs a registered component. On phones the platform does that. */
export function runRegisteredApp(name: string): void {
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
