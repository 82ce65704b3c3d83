import { Fragment } from 'react';
import { View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text/Text';
import { removeItemsFromCart } from '@/customer/cart/cart';
import { getCartOrThrow } from '@/customer/cart/getCartOrThrow';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { CartItem } from '@/screens/bag/line/CartItem';
import { createStyles, useStyles } from '@/theme/styles';
import { Button } from './Button';

type Props = {
  items: readonly CorlaCartItem[];
  /** Called once all of them have been removed. */
  onRemoved: () => void;
};

/** The lines that can no longer be bought, which must be removed before the checkout opens. */
export function OOSList({ items, onRemoved }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { handleOnPress: removeAll, loading } = useAction('remove-sold-out', async () => {
    await getCartOrThrow(removeItemsFromCart(...items.map(({ id }) => id)));
    onRemoved();
  });
  return (
    <View style={styles.frame}>
      <Text color={palette.textError} textTransform="uppercase" type="proxima-bold-xs">
        {i18n.string(keys.cart.stockItems, { count: items.length })}
      </Text>
      {items.map((item, index) => (
        <Fragment key={item.id}>
          {index > 0 && <Divider />}
          <CartItem isOutOfStock item={item} />
        </Fragment>
      ))}
      <Button
        kind="error"
        disabled={loading}
        loading={loading}
        onPress={() => removeAll()}
        title={i18n.string(keys.cart.removeAll)}
        titleStyle={styles.removeAllTitle}
      />
    </View>
  );
}

const stylesFactory = createStyles(({ textError, white }) => ({
  removeAllTitle: { color: white },
  frame: { borderColor: textError, borderWidth: 2, gap: 18, margin: 20, marginBottom: 0, padding: 18 },
}));
