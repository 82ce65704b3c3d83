import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CloseIcon } from '@/components/ui/CloseIcon/CloseIcon';
import { IconButton } from '@/components/ui/IconButton/IconButton';
import { Text } from '@/components/ui/Text/Text';
import { dismissCartNotices } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import type { CartNotice } from '@/records/shop/CorlaCart';
import type { RootState } from '@/state/store';
import { createStyles, useStyles } from '@/theme/styles';

/** What has happened to the bag without the shopper's doing; the lines that are still there tell of themselves. */
const texts: Partial<Record<CartNotice['reason'], string>> = {
  soldOut: keys.cart.soldOut,
  withdrawn: keys.cart.withdrawn,
  refilled: keys.cart.refilled,
};

/** Stands still above the way to pay, so that it is seen first. */
export function CartNotices() {
  const { styles } = useStyles(stylesFactory);
  const dispatch = useDispatch();
  const notices = useSelector(({ cart }: RootState) => cart.notices).filter(({ reason }) => texts[reason]);
  if (!notices.length) return null;
  return (
    <View accessibilityLiveRegion="polite" style={styles.strip}>
      <View style={styles.lines}>
        {notices.map(({ lineId, reason, title = i18n.string(keys.cart.unnamed) }) => (
          <Text key={lineId} type="proxima-regular-xs">
            {i18n.string(texts[reason] ?? '', { title })}
          </Text>
        ))}
      </View>
      <IconButton
        label={i18n.string(keys.accessibility.closeBtn)}
        onPress={() => void dismissCartNotices(dispatch)}
      >
        <CloseIcon height={12} width={12} />
      </IconButton>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundBanner }) => ({
  strip: {
    backgroundColor: systemBackgroundBanner,
    columnGap: 20,
    flexDirection: 'row',
    paddingHorizontal: 20,
    paddingVertical: 14,
  },
  lines: { flex: 1, rowGap: 8 },
}));
