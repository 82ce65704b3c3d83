import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { createStyles, useStyles } from '@/theme/styles';
import { getDisclaimers } from './getDisclaimers';

/** What the shop says of a product before it is paid for. */
export function Disclaimers({ product }: { product: CorlaProduct }) {
  const { palette, styles } = useStyles(stylesFactory);
  return getDisclaimers(product).map((text) => (
    <View key={text} style={styles.strip}>
      <Text color={palette.textBanner} type="proxima-regular-xs">
        {text}
      </Text>
    </View>
  ));
}

const stylesFactory = createStyles(({ systemBackgroundBanner }) => ({
  strip: { backgroundColor: systemBackgroundBanner, paddingHorizontal: 10, paddingVertical: 6 },
}));
