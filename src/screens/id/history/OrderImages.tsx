import { View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';

const strings = keys.id_v2.loyalty.activities;

const MAX_IMAGES = 3;

/** Returns the label with the number of products that aren't shown, if any. */
export function getMoreItemsText(urls: readonly string[]): string | undefined {
  const count = urls.length - MAX_IMAGES;
  return count > 0 ? `${i18n.string(strings.plus, { count })}\n${i18n.string(strings.moreItems)}` : undefined;
}

/** Images of the first products of an order, and the number of the others. */
export function OrderImages({ urls }: { urls: readonly string[] }) {
  const { palette, styles } = useStyles(stylesFactory);
  const moreItemsText = getMoreItemsText(urls);
  return (
    <View style={styles.row}>
      {urls.slice(0, MAX_IMAGES).map((url, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an order can contain the same product twice.
        <MediaComponent imageWidth={IMAGE_SIZE} key={index} style={styles.image} url={url} />
      ))}
      {moreItemsText && (
        <Text adjustsFontSizeToFit color={palette.textSecondary} numberOfLines={2} type="proxima-2xs">
          {moreItemsText}
        </Text>
      )}
    </View>
  );
}

const IMAGE_SIZE = 50;

const stylesFactory = createStyles({
  row: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  image: { borderRadius: 5, height: IMAGE_SIZE, overflow: 'hidden', width: IMAGE_SIZE },
});
