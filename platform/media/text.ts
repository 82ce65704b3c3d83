/** The base of all text. Browsers capitalize by the language of the page. */
export { Text } from 'react-native';
