import { Text } from 'react-native';

/** An app with a single text, as the baseline for the real app's start. */
export default function EmptyApp() {
  return <Text>Corla</Text>;
}
