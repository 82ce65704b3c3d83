import { takeFocus } from '@platform/takeFocus';
import { Animated, StyleSheet } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent/MediaComponent';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { Button } from '@/screens/bag/Cart/Button';
import { assetsImages } from '@/theme/images/assetsImages';
import { useFadeAway } from './useFadeAway';
import { usePutBack } from './usePutBack';

type Props = {
  item: CorlaCartItem;
  /** Called when there is nothing left to undo. */
  onEnd: () => void;
  /** Called when it is in the bag again. */
  onReturn: () => void;
};

const WIDTH = 59;

/** A line that was removed, and can be put back for a minute. */
export function CartItemUndo({ item, onEnd, onReturn }: Props) {
  const { push } = useNavigator();
  const { handleOnPress: putBack, loading } = usePutBack(item, onReturn);
  const opacity = useFadeAway(loading, onEnd);
  const { product, slug } = item;
  const message = `${product?.title ?? ''}${i18n.string(keys.cart.itemRemoved)}`;
  return (
    <Animated.View style={[styles.row, { opacity }]}>
      <Pressable
        accessibilityLabel={message}
        accessibilityRole="link"
        onPress={() => push(`/cart/PDP/${encodeURIComponent(slug)}`)}
        style={styles.product}
      >
        <MediaComponent
          imageWidth={WIDTH}
          placeholderSource={assetsImages.pdp.placeholder2}
          style={styles.picture}
          url={product?.images.find(({ uri }) => uri)?.uri}
        />
        <Text style={styles.message} type="proxima-regular-xs">
          {message}
        </Text>
      </Pressable>
      <Button
        color="secondary"
        disabled={loading}
        loading={loading}
        onPress={() => putBack()}
        ref={takeFocus}
        style={styles.undo}
        title={i18n.string(keys.cart.undo)}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', columnGap: 14, flexDirection: 'row' },
  product: { alignItems: 'center', columnGap: 14, flex: 1, flexDirection: 'row' },
  picture: { height: WIDTH, width: WIDTH },
  // In a browser, a long word would otherwise reach under the button.
  message: { flex: 1, minWidth: 0 },
  // The button is as wide with the spinner as with its text.
  undo: { minWidth: 80 },
});
