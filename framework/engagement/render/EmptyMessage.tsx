import { Text } from '@platform/media/text';
import { StyleSheet } from 'react-native';
import { translate } from '../feedHandlers';
import type { Content } from './content';

/** The message in place of content without blocks. */
export const EmptyMessage = ({ empty }: Pick<Content, 'empty'>) => (
  <Text style={[styles.message, empty?.textStyle]}>{empty?.message || translate('noContent')}</Text>
);

const styles = StyleSheet.create({ message: { padding: 20, textAlign: 'center' } });
