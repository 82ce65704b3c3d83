import { StyleSheet, View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { encodeSegment } from '@/navigation/linking/pathText';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { DisplayLine } from './displayLines';

/**
 * Returns "Quantity: 2", with "Refunded: 1" after a partial return, or only "Refunded" if the whole order is refunded.
 */
function getQuantityTexts({ quantity, refundedQuantity = 0 }: DisplayLine, isRefunded: boolean): string[] {
  if (quantity === undefined) return [];
  const refunded = i18n.string(keys.myOrderDetails.refunded);
  if (isRefunded || refundedQuantity >= quantity) return [refunded];
  const bought = `${i18n.string(keys.myOrderDetails.quantity)}: ${quantity}`;
  return refundedQuantity > 0 ? [bought, `${refunded}: ${refundedQuantity}`] : [bought];
}

export function OrderLine({ isRefunded, line }: { isRefunded: boolean; line: DisplayLine }) {
  const { color, handle, imageUrl, name, price, variantName } = line;
  const { push } = useNavigator();
  const linkProps = {
    accessibilityLabel: name,
    accessibilityRole: handle ? ('link' as const) : undefined,
    disabled: !handle,
    onPress: () => handle && push(`/shop/PDP/${encodeSegment(handle)}`),
  };
  return (
    <View style={styles.line}>
      {imageUrl && (
        <Pressable {...linkProps}>
          <MediaComponent
            imageProps={{ resizeMode: 'contain' }}
            imageWidth={100}
            style={styles.image}
            url={imageUrl}
          />
        </Pressable>
      )}
      <View style={styles.details}>
        <Pressable {...linkProps}>
          <Text fontWeight="bold">{name}</Text>
        </Pressable>
        {color && <Text type="base-xs">{color}</Text>}
        {variantName && (
          <Text type="base-xs">{`${i18n.string(keys.myOrderDetails.size)}: ${variantName}`}</Text>
        )}
        {price && <Text type="base-xs">{i18n.currency(price)}</Text>}
        {getQuantityTexts(line, isRefunded).map((text) => (
          <Text key={text} type="base-xs">
            {text}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 16 },
  image: { height: 100, width: 100 },
  details: { flex: 1, gap: 4, justifyContent: 'center' },
});
