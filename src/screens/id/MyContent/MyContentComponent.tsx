import { View } from 'react-native';
import type { ExclusiveContentCustomerOffer } from '@/backend/loyalty/queries/offers.generated';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import { MyContentCard } from './MyContentCard';

export function MyContentComponent({ contents }: { contents: readonly ExclusiveContentCustomerOffer[] }) {
  const { styles } = useStyles(stylesFactory);
  if (contents.length === 0) return <MyContentEmpty />;
  return (
    <View style={styles.list}>
      {contents.map((content) => (
        <MyContentCard content={content} key={content.id} />
      ))}
    </View>
  );
}

function MyContentEmpty() {
  const { styles } = useStyles(stylesFactory);
  const { screenHeight } = useScreenDimensions();
  return (
    <View style={[styles.empty, { height: screenHeight - 264 }]}>
      <Text lineHeight={24} textAlign="center" type="georgia-md">
        {i18n.string(keys.id.content.emptyDescription)}
      </Text>
    </View>
  );
}

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  list: { borderColor: separatorPrimary, borderTopWidth: 0.5, marginTop: 20 },
  empty: { justifyContent: 'center', paddingHorizontal: 40 },
}));
