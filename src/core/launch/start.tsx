import { runRegisteredApp } from '@platform/host';
import { AppRegistry, Text } from 'react-native';

const Hello = () => <Text>Corla</Text>;
AppRegistry.registerComponent('app', () => Hello);
runRegisteredApp('app');
