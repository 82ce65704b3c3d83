import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { createStyles, useStyles } from '@/theme/styles';
import { getDisclaimers } from './getDisclaimers';

/** The shop's notes on a product that the shopper has to read before paying. */
export function Disclaimers({ item }: { item: CorlaCartItem }) {
  const { palette, styles } = useStyles(stylesFactory);
  const region = useLocale()?.region;
  return getDisclaimers(item, region).map((text) => (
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
