import { View } from 'react-native';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { createStyles, useStyles } from '@/theme/styles';
import { PIPDescription } from './PIPDescription';
import { PIPTitle } from './PIPTitle';

/** The title and description of a collection, above its products. */
export function PIPListHeader({ productIndex }: { productIndex?: CorlaProductIndex }) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.header}>
      <PIPTitle productIndex={productIndex} />
      <PIPDescription productIndex={productIndex} />
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  header: {
    backgroundColor: systemBackgroundPrimary,
    paddingHorizontal: 20,
    paddingVertical: 20,
    rowGap: 10,
  },
}));
