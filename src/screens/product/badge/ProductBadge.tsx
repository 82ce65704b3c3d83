import { StyleSheet, View } from 'react-native';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { Text } from '@/components/ui/Text/Text';
import {
  type BadgedProduct,
  getProductBadge,
  type ProductBadgeInfo,
  useProductBadge,
} from './getProductBadge';

type Props = {
  product: BadgedProduct;
  /** "secondary" is for badges on images and in the bag. */
  type?: 'primary' | 'secondary';
};

/** A pill with a product's most important attribute, such as "Sold out". */
export function ProductBadge({ product, type = 'primary' }: Props) {
  const info = useProductBadge(product);
  if (!info.badgeStyle) return null;
  // Only this badge has the tier's color. The others don't load the tier, since long lists contain many badges.
  if (info.badge === 'made-to-order') return <TierBadge product={product} type={type} />;
  return <Pill info={info} type={type} />;
}

const TierBadge = ({ product, type }: Required<Props>) => (
  <Pill info={getProductBadge({ product, tierInfo: useTierInfo() })} type={type} />
);

const WHITE = '#fff';

function Pill({ info: { badgeStyle, badgeText }, type }: { info: ProductBadgeInfo; type: Props['type'] }) {
  const { backgroundColor, textColor } = badgeStyle ?? {};
  const isPrimary = type === 'primary';
  return (
    <View
      style={[
        styles.pill,
        isPrimary
          ? { backgroundColor, borderColor: textColor, borderWidth: 1 }
          : // White text needs a colored background, so this uses the color that isn't white.
            { backgroundColor: textColor === WHITE ? backgroundColor : textColor },
      ]}
    >
      <Text color={isPrimary ? textColor : WHITE} style={styles.text}>
        {badgeText}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', borderRadius: 2, paddingHorizontal: 6, paddingVertical: 3 },
  text: { fontSize: 8, fontWeight: '700', letterSpacing: 0.5, lineHeight: 10, textTransform: 'uppercase' },
});
