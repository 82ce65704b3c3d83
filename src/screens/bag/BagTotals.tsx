import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { pricingCountryQuery } from '@/commerce/storefront/pricingCountry';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { attempt } from '@/core/utilities/attempt';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { QuestionIcon } from '@/screens/product/icons';
import { getBagPoints, usePointsColor } from '@/screens/product/LoyaltyPoints';
import { LoyaltyInfoModal } from '@/screens/web/CorlaWebView/CorlaWebViewModal';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getCart } from '@/state/selectors/cart';

/** The bag's points and subtotal. `onLeave` closes the surrounding sheet before the explanation of points opens. */
export function BagTotals({ onLeave }: { onLeave?: () => unknown }) {
  const bag = useSelector(getCart);
  const points = getBagPoints(bag?.items);
  const { subtotal } = bag ?? {};
  return (
    <View style={styles.rows}>
      {points !== undefined && points > 0 && <PointsRow onLeave={onLeave} points={points} />}
      <View style={styles.row}>
        <Text type="proxima-regular-sm">{i18n.string(keys.pdp.subtotal)}</Text>
        {subtotal && bag?.items.length ? (
          <Text type="proxima-regular-sm">{i18n.currency(subtotal)}</Text>
        ) : null}
      </View>
      <TaxesRow />
    </View>
  );
}

/** A note on whether prices include taxes. Empty until the country of the prices is known. */
function TaxesRow() {
  const locale = useLocale();
  const { data: country } = useDefinedQuery(pricingCountryQuery());
  const { shippingAndTaxes, taxesIncluded } = keys.pdp;
  return (
    <Text type="proxima-regular-2xs">
      {locale && country
        ? i18n.string(
            locale.taxInclusiveCountries.includes(country.isoCode) ? taxesIncluded : shippingAndTaxes,
          )
        : ' '}
    </Text>
  );
}

function PointsRow({ onLeave, points }: { onLeave?: () => unknown; points: number }) {
  const color = usePointsColor();
  const explain = () => {
    onLeave?.();
    void attempt(() => showModal(LoyaltyInfoModal));
  };
  return (
    <View style={styles.row}>
      <Pressable accessibilityRole="button" hitSlop={12} onPress={explain} style={styles.label}>
        <Text color={color} style={styles.name} type="proxima-regular-sm">
          {i18n.string(keys.orderTotal.estimatedLoyaltyPoints)}
        </Text>
        <QuestionIcon color={color} height={10} width={10} />
      </Pressable>
      <Text color={color} type="proxima-regular-sm">{`+ ${i18n.number(points)}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 10 },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  label: { alignItems: 'center', columnGap: 6, flexDirection: 'row', flexShrink: 1 },
  name: { flexShrink: 1 },
});
