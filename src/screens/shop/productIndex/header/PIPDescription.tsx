import { StyleSheet } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { ReadMoreText } from './ReadMoreText';

/** The shop's description of a collection, which can be expanded. */
export function PIPDescription({ productIndex }: { productIndex?: CorlaProductIndex }) {
  const description = cleanText(productIndex?.description ?? '');
  if (!description) return null;
  const renderLink = (key: string) => (onPress: () => void) => (
    <Pressable accessibilityRole="button" hitSlop={HIT_SLOP} onPress={onPress} style={styles.button}>
      <Text letterSpacing={0.5} style={styles.link} type="proxima-2xs">
        {i18n.string(key)}
      </Text>
    </Pressable>
  );
  return (
    <ReadMoreText
      key={description}
      lineHeight={12}
      numberOfLines={2}
      renderRevealedFooter={renderLink(keys.shop.readLess)}
      renderTruncatedFooter={renderLink(keys.shop.readMore)}
      type="proxima-regular-2xs"
    >
      {description}
    </ReadMoreText>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', marginTop: 6 },
  link: { textDecorationLine: 'underline' },
});
