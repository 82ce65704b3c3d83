/** The base of all texts. Browsers write capitals by the language of the page. */
export { Text } from 'react-native';
