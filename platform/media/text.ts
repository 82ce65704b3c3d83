/** The base of all text. Browsers capitalize it by the page's language; for Android, see `text.android.tsx`. */
export { Text } from 'react-native';
