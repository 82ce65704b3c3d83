/** The base of all texts. Browsers capitalize by the language of the page. */
export { Text } from 'react-native';
