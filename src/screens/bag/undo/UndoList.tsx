import { takeFocus } from '@platform/controls/takeFocus';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { addToCart } from '@/customer/cart/cart';
import { getCartOrThrow } from '@/customer/cart/getCartOrThrow';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { Button } from '@/screens/bag/Cart/Button';
import { assetsImages } from '@/theme/images/assetsImages';

/** Returns the action that restores a removed line. */
function useRestoreLine({ item: { data, product, productId, variant }, onEnd, onRestored }: ItemProps) {
  return useAction('put-back', async () => {
    const adding = addToCart(variant?.id ?? productId, product, undefined, { attributes: data.attributes });
    // The shop has refused the product, and would refuse it again.
    if ((await adding).reason) onEnd();
    await getCartOrThrow(adding);
    onRestored();
  });
}

const FADE_MS = 500;

/** Returns the opacity of a view that fades out after a minute, unless `isPaused` is set. */
function useFadeOut(isPaused: boolean, onFaded: () => void): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(1));
  const end = useEffectEvent(onFaded);
  useEffect(() => {
    if (isPaused) return;
    const fade = Animated.timing(opacity, {
      delay: ONE_MINUTE_IN_MS,
      duration: FADE_MS,
      // In a browser, lists would otherwise wait for the end of the animation before they render more rows.
      isInteraction: false,
      toValue: 0,
      useNativeDriver: true,
    });
    fade.start(({ finished }) => finished && end());
    return () => fade.stop();
  }, [isPaused, opacity]);
  return opacity;
}

type ItemProps = {
  item: CorlaCartItem;
  /** Called when there is nothing left to undo. */
  onEnd: () => void;
  /** Called when the line is in the bag again. */
  onRestored: () => void;
};

const WIDTH = 59;

/** A removed line, which can be restored for a minute. */
function CartItemUndo({ item, onEnd, onRestored }: ItemProps) {
  const { push } = useNavigator();
  const { handleOnPress: restore, loading } = useRestoreLine({ item, onEnd, onRestored });
  const opacity = useFadeOut(loading, onEnd);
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
          style={styles.image}
          url={product?.images.find(({ uri }) => uri)?.uri}
        />
        <Text style={styles.message} type="proxima-regular-xs">
          {message}
        </Text>
      </Pressable>
      <Button
        // On a phone, the screen reader moves here before it has announced the message.
        accessibilityValue={{ text: message }}
        kind="secondary"
        disabled={loading}
        loading={loading}
        onPress={() => restore()}
        ref={takeFocus}
        style={styles.undo}
        title={i18n.string(keys.cart.undo)}
      />
    </Animated.View>
  );
}

type Props = {
  items: readonly CorlaCartItem[];
  onEnd: (item: CorlaCartItem) => void;
  onRestored: (item: CorlaCartItem) => void;
};

/** The lines that the shopper has just removed, each with a button that restores it. */
export function UndoList({ items, onEnd, onRestored }: Props) {
  return (
    // Screen readers only announce changes in a live region that already exists.
    <View accessibilityLiveRegion="polite">
      {items.length > 0 && (
        <>
          <View style={styles.rows}>
            {items.map((item) => (
              <CartItemUndo
                item={item}
                key={item.id}
                onEnd={() => onEnd(item)}
                onRestored={() => onRestored(item)}
              />
            ))}
          </View>
          <Divider />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 14, paddingHorizontal: 20, paddingVertical: 14 },
  row: { alignItems: 'center', columnGap: 14, flexDirection: 'row' },
  product: { alignItems: 'center', columnGap: 14, flex: 1, flexDirection: 'row' },
  image: { height: WIDTH, width: WIDTH },
  // In a browser, a long word would otherwise overlap the button.
  message: { flex: 1, minWidth: 0 },
  // Keeps the width when the spinner replaces the text.
  undo: { minWidth: 80 },
});
