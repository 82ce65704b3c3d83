import { Text } from 'react-native';

/** The least that the toolkit can draw: what the app's cold start is measured against. */
export default function EmptyApp() {
  return <Text>Corla</Text>;
}
