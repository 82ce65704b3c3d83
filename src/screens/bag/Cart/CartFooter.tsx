import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider/Divider';
import { useLasting } from '@/core/utilities/useLasting';
import { i18n, keys } from '@/i18n/i18n';
import { useCheckout } from '@/screens/bag/checkout/useCheckout';
import { BagTotals } from '@/screens/product/addToBag/BagTotals';
import { isLoading } from '@/state/selectors/cart';

/** After this time, a change that is still going on marks the amounts as outdated. */
const PATIENCE_MS = 300;

/** The bag's totals, and the button that opens the checkout. */
export function CartFooter() {
  const checkout = useCheckout();
  const isSlow = useLasting(useSelector(isLoading), PATIENCE_MS);
  return (
    <View>
      <Divider />
      <View style={styles.content}>
        <View style={isSlow && styles.outdated}>
          <BagTotals />
        </View>
        <CTAButton {...checkout} text={i18n.string(keys.checkoutBtns.checkout)} />
      </View>
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, paddingHorizontal: 20, paddingVertical: 14 },
  outdated: { opacity: 0.4 },
});
