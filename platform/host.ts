import './runtime';
import { AppRegistry } from 'react-native';

/** Runs a registered component, as the platform does by itself on a phone. */
export function runRegisteredApp(name: string): void {
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
