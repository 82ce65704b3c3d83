import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { Announcement } from '@/components/ui/Announcement';
import { CloseIcon } from '@/components/ui/CloseIcon';
import { IconButton } from '@/components/ui/IconButton';
import { Pressable } from '@/components/ui/Pressable';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { dismissCartNotices } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import { useShopifyCheckout } from '@/navigation/checkout/presentCheckout';
import { useAction } from '@/navigation/page/useAction';
import type { CartNotice, CorlaCart } from '@/records/shop/CorlaCart';
import type { RootState } from '@/state/store';
import { createStyles, useStyles } from '@/theme/styles';

/** Messages for changes that the shopper didn't make. Lines that are still in the bag have their own warnings. */
const messages: Partial<Record<CartNotice['reason'], string>> = {
  soldOut: keys.cart.soldOut,
  withdrawn: keys.cart.withdrawn,
  gone: keys.cart.gone,
  movedToNewBag: keys.cart.refilled,
  leftOut: keys.cart.leftOut,
};

/**
 * Shows changes of the bag that the shopper didn't make. It is above the checkout button and doesn't scroll with the
 * bag, so that it is seen first. A long list of notices scrolls by itself, to leave space for the bag.
 */
export function CartNotices() {
  const { styles } = useStyles(stylesFactory);
  const maxHeight = useScreenDimensions().visibleHeight / 4;
  const notices = useSelector(({ cart }: RootState) => cart.notices).filter(({ reason }) => messages[reason]);
  if (!notices.length) return null;
  return (
    <Announcement style={styles.banner}>
      <ScrollView
        contentContainerStyle={styles.lines}
        persistentScrollbar
        style={[styles.textContainer, { maxHeight }]}
      >
        {/* Newest first, since the end may be out of view. */}
        {notices.toReversed().map(({ bag, lineId, reason, title = i18n.string(keys.cart.unnamed) }) => (
          <View key={lineId} style={styles.line}>
            <Text type="proxima-regular-xs">{i18n.string(messages[reason] ?? '', { title })}</Text>
            {bag?.webviewCheckoutUrl && <PreviousBagLink url={bag.webviewCheckoutUrl} bag={bag} />}
          </View>
        ))}
      </ScrollView>
      <IconButton label={i18n.string(keys.accessibility.closeBtn)} onPress={() => void dismissCartNotices()}>
        <CloseIcon height={12} width={12} />
      </IconButton>
    </Announcement>
  );
}

/** Opens the checkout of a previous bag, the only place that shows the bag's current state. */
function PreviousBagLink({ url, bag }: { url: string; bag: CorlaCart }) {
  const { styles } = useStyles(stylesFactory);
  const { present } = useShopifyCheckout({ isPreviousBag: true });
  const { handleOnPress: open, loading } = useAction('see-former-bag', () => present(url, bag));
  return (
    <Pressable accessibilityRole="button" disabled={loading} hitSlop={14} onPress={() => open()}>
      <Text style={styles.link} type="proxima-regular-xs">
        {i18n.string(keys.cart.seeFormerBag)}
      </Text>
    </Pressable>
  );
}

const stylesFactory = createStyles(({ systemBackgroundBanner }) => ({
  banner: {
    backgroundColor: systemBackgroundBanner,
    columnGap: 20,
    flexDirection: 'row',
    paddingHorizontal: 20,
    paddingVertical: 14,
  },
  textContainer: { flex: 1 },
  lines: { rowGap: 8 },
  line: { alignItems: 'flex-start', rowGap: 4 },
  link: { textDecorationLine: 'underline' },
}));
