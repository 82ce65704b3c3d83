import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { takeFocus } from '@platform/controls/takeFocus';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { Announcement } from '@/components/ui/Announcement';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { useProductCartQty } from '@/screens/product/PDP/useProductCartQty';
import { prefetchProduct } from '@/screens/product/useOpenProduct';
import type { RootState } from '@/state/store';
import { createStyles, usePalette, useStyles } from '@/theme/styles';
import { getDisclaimers } from './getDisclaimers';
import { LineActions } from './LineActions';
import { LineDetails } from './LineDetails';
import { LineImage } from './LineImage';
import { Stepper } from './Stepper';
import { useQuantity } from './useQuantity';

/** Explains why the quantity of a line differs from the one that the shopper selected. */
function LineWarning({ lineId, refusal }: { lineId: string; refusal?: string }) {
  const { textError } = usePalette();
  const hasNotice = useSelector(({ cart }: RootState) =>
    cart.notices.some((notice) => notice.lineId === lineId),
  );
  const warning = refusal ?? (hasNotice ? i18n.string(keys.cart.fewerLeft) : undefined);
  if (!warning) return null;
  return (
    <Announcement>
      <Text color={textError} type="proxima-regular-xs">
        {warning}
      </Text>
    </Announcement>
  );
}

/** The shop's notes on a product that the shopper must read before paying. */
function Disclaimers({ item }: { item: CorlaCartItem }) {
  const { palette, styles } = useStyles(stylesFactory);
  const finalSaleRule = useLocale()?.finalSaleRule;
  return getDisclaimers(item, finalSaleRule).map((text) => (
    <View key={text} style={styles.banner}>
      <Text color={palette.textBanner} type="proxima-regular-xs">
        {text}
      </Text>
    </View>
  ));
}

const stylesFactory = createStyles(({ systemBackgroundBanner }) => ({
  banner: { backgroundColor: systemBackgroundBanner, paddingHorizontal: 10, paddingVertical: 6 },
}));

type Props = {
  item: CorlaCartItem;
  /** Whether the line can only be removed, not bought. */
  isOutOfStock?: boolean;
  /** Set only for a line that was just restored. Called once the line has received the focus. */
  onRestored?: () => void;
  onItemDelete?: (item: CorlaCartItem) => void;
};

const isUnchanged = ({ item, ...props }: Props, { item: nextItem, ...nextProps }: Props): boolean =>
  shallowEqual(props, nextProps) && JSON.stringify(item) === JSON.stringify(nextItem);

/** One line of the bag. It is memoized, since each response of the shop creates all lines again. */
export const CartItem = memo(function CartItem({
  item,
  isOutOfStock = false,
  onItemDelete,
  onRestored,
}: Props) {
  const { push } = useNavigator();
  const productLimits = useProductCartQty(item.product);
  const onRemoved = () => {
    // What is below moves up, to where a double tap on "Remove" has its second tap.
    blockAccidentalPresses();
    onItemDelete?.(item);
  };
  const quantity = useQuantity(item, { ...productLimits, onRemoved });
  const linkProps = {
    accessibilityRole: 'link',
    disabled: isOutOfStock,
    onPress: () => push(`/cart/PDP/${encodeURIComponent(item.slug)}`),
    onPressIn: () => item.product && prefetchProduct(item.product),
  } as const;
  const focusRestoredLine = (view: View | null) => {
    takeFocus(view);
    if (view) onRestored?.();
  };
  return (
    <View style={[styles.line, quantity.value === 0 && quantity.isPending && styles.removing]}>
      <View style={styles.row}>
        <Pressable
          {...linkProps}
          accessibilityLabel={item.product?.title}
          ref={onRestored && focusRestoredLine}
        >
          <LineImage item={item} />
        </Pressable>
        <View style={styles.content}>
          <Pressable {...linkProps}>
            <LineDetails item={item} quantity={quantity.value || 1} />
          </Pressable>
          {!isOutOfStock && <Stepper {...quantity} />}
          <LineWarning lineId={item.id} refusal={quantity.refusal} />
        </View>
      </View>
      <Disclaimers item={item} />
      <LineActions hideWishlist={isOutOfStock} item={item} quantity={quantity} />
    </View>
  );
}, isUnchanged);

const styles = StyleSheet.create({
  line: { rowGap: 14 },
  removing: { opacity: 0.4 },
  row: { columnGap: 18, flexDirection: 'row' },
  content: { flex: 1, rowGap: 12 },
});
