import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { LeftCaretIcon } from '@/components/ui/CaretIcons';
import { Divider } from '@/components/ui/Divider';
import { IconButton } from '@/components/ui/IconButton';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { getCartCount } from '@/state/selectors/cart';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  /** Whether there are screens below the bag to go back to. */
  showBack: boolean;
};

/** The bag's title with the number of items, and a note that nothing in it is reserved. */
export function CartHeader({ showBack }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { pop } = useNavigator();
  const count = useSelector(getCartCount) ?? 0;
  return (
    <View>
      <Divider />
      <View style={styles.row}>
        {showBack && (
          <IconButton label={i18n.string(keys.accessibility.goBackBtn)} onPress={pop}>
            <LeftCaretIcon color={palette.iconPrimary} height={14} width={8} />
          </IconButton>
        )}
        <Text accessibilityRole="header" type="georgia-lg">
          {i18n.string(keys.cart.cartItems, { count })}
        </Text>
      </View>
      <Divider />
      {count > 0 && (
        <>
          <Text style={styles.note} textAlign="center" type="proxima-regular-2xs">
            <Text color={palette.textError} type="proxima-regular-2xs">
              {i18n.string(keys.cart.reservedDisclaimer1)}
            </Text>{' '}
            {i18n.string(keys.cart.reservedDisclaimer2)}
          </Text>
          <Divider />
        </>
      )}
    </View>
  );
}

const stylesFactory = createStyles({
  row: { alignItems: 'center', columnGap: 14, flexDirection: 'row', height: 52, paddingHorizontal: 20 },
  note: { paddingHorizontal: 12, paddingVertical: 10 },
});
