import { View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent/MediaComponent';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';

const texts = keys.id_v2.loyalty.activities;

const SHOWN = 3;

/** Returns a text with the number of products that are not shown, if any. */
export function describeRest(urls: readonly string[]): string | undefined {
  const count = urls.length - SHOWN;
  return count > 0 ? `${i18n.string(texts.plus, { count })}\n${i18n.string(texts.moreItems)}` : undefined;
}

/** Images of the first products of an order, and the number of the others. */
export function OrderImages({ urls }: { urls: readonly string[] }) {
  const { palette, styles } = useStyles(stylesFactory);
  const rest = describeRest(urls);
  return (
    <View style={styles.row}>
      {urls.slice(0, SHOWN).map((url, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an order can contain the same product twice.
        <MediaComponent imageWidth={SIDE} key={index} style={styles.image} url={url} />
      ))}
      {rest && (
        <Text adjustsFontSizeToFit color={palette.textSecondary} numberOfLines={2} type="proxima-2xs">
          {rest}
        </Text>
      )}
    </View>
  );
}

const SIDE = 50;

const stylesFactory = createStyles({
  row: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  image: { borderRadius: 5, height: SIDE, overflow: 'hidden', width: SIDE },
});
