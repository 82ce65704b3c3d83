import { Image, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/ui/IconButton';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { assetsImages } from '@/theme/images/assetsImages';
import type { Quantity } from './useQuantity';

type Props = Pick<Quantity, 'decrease' | 'increase' | 'value'>;

/** The buttons that change the quantity of a line. */
export function Stepper({ decrease, increase, value }: Props) {
  const label = i18n.string(keys.cart.quantity);
  return (
    <View style={styles.row}>
      <Text type="proxima-regular-xs">{`${label}:`}</Text>
      <View style={styles.buttons}>
        <IconButton label={i18n.string(keys.accessibility.decreaseBtn)} onPress={decrease}>
          <Image source={assetsImages.minus} style={styles.icon} />
        </IconButton>
        <Text
          accessibilityLabel={label}
          accessibilityLiveRegion="polite"
          accessibilityValue={{ text: String(value) }}
          style={styles.count}
          textAlign="center"
          type="proxima-regular-md"
        >
          {value}
        </Text>
        <IconButton label={i18n.string(keys.accessibility.increaseBtn)} onPress={increase}>
          <Image source={assetsImages.plus} style={styles.icon} />
        </IconButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On a narrow phone, the buttons don't fit beside a large label.
  row: { alignItems: 'center', columnGap: 10, flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  buttons: { alignItems: 'center', columnGap: 10, flexDirection: 'row' },
  icon: { height: 12, width: 12 },
  count: { minWidth: 16 },
});
