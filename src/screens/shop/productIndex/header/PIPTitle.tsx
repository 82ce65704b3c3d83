import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/ui/Text/Text';
import { cleanText } from '@/core/utilities/text';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { BrandHeart } from './BrandHeart';

/** A collection's title; members can mark a brand's as a favourite. */
export function PIPTitle({ productIndex }: { productIndex?: CorlaProductIndex }) {
  const isMember = useSelector(isAuthenticatedSelector);
  if (!productIndex) return null;
  // The handle of a search is its keyword, which may be a brand's name, too.
  const { fullCategoryId, handle, title = '' } = productIndex;
  return (
    <View style={styles.row}>
      {isMember && fullCategoryId && handle && <BrandHeart handle={handle} />}
      <Text style={styles.title} type="georgia-md">
        {cleanText(title)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', columnGap: 10, flexDirection: 'row' },
  title: { flexShrink: 1 },
});
