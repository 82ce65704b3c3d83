import { Text } from 'react-native';

/** An app with a single text, with which the real app's start is compared. */
export default function EmptyApp() {
  return <Text>Corla</Text>;
}
