import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Divider } from '@/components/ui/Divider';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { BagTotals } from '@/screens/product/addToBag/BagTotals';
import { isCartLoading } from '@/state/selectors/cart';

/** A change that takes longer marks the amounts as stale. */
const SLOW_AFTER_MS = 300;

/** The bag's totals, above the button that opens the checkout. */
export function CartFooter({ children }: PropsWithChildren) {
  const isSlow = useIsTrueFor(useSelector(isCartLoading), SLOW_AFTER_MS);
  return (
    <View>
      <Divider />
      <View style={styles.content}>
        <View style={isSlow && styles.stale}>
          <BagTotals />
        </View>
        {children}
      </View>
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, paddingHorizontal: 20, paddingVertical: 14 },
  stale: { opacity: 0.4 },
});
