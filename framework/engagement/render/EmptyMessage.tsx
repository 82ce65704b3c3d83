import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { getWord } from './words';

export type Empty = { message?: string; textStyle?: StyleProp<TextStyle> };

/** The message in place of content that has no blocks. */
export const EmptyMessage = ({ empty }: { empty?: Empty }) => (
  <Text style={[styles.message, empty?.textStyle]}>{empty?.message || getWord('noContent')}</Text>
);

const styles = StyleSheet.create({ message: { padding: 20, textAlign: 'center' } });
