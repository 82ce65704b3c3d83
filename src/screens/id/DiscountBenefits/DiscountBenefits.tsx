import { StyleSheet, View } from 'react-native';
import { quarterlyDiscountQuery, useCustomerDiscountFeature } from '@/backend/loyalty/discounts/queries';
import { canReadFeature } from '@/backend/loyalty/discounts/specialFeatures';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { LinkText } from '@/components/ui/LinkText';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { roundDiscountPoints } from '@/core/utilities/money';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import type { Money, QuarterlyDiscount } from '@/records/loyalty/records.generated';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { CorlaWebViewModal } from '@/screens/web/CorlaWebView/CorlaWebViewModal';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { usePalette } from '@/theme/styles';

const strings = keys.id_v2.loyalty.discountBenefits;

/** Explains the member's discount and shows how much of it is left. */
export default function DiscountBenefits() {
  const { isBlackTier } = useTierInfo();
  const { data } = useDefinedQuery(quarterlyDiscountQuery(), {
    enabled: canReadFeature(useCustomerDiscountFeature().scope),
  });
  const discount = data?.quarterlyDiscount?.quarterlyDiscount;
  const cap = !isBlackTier && discount?.maximumAmount?.amount ? discount : undefined;
  const showContact = () => showModal(CorlaWebViewModal, { type: 'contact' }).catch(logError);
  return (
    <MemberPage title={i18n.string(strings.title)}>
      <View style={styles.page}>
        <LinkText
          linkTextStyle={styles.link}
          links={[
            i18n.string(cap ? strings.description : strings.descriptionNoCap),
            { text: i18n.string(strings.customerServiceEmail), onLinkPress: showContact },
          ]}
          textStyle={styles.text}
          type="georgia-md"
        />
        {cap && <DiscountCap discount={cap} />}
      </View>
    </MemberPage>
  );
}

type Discount = NonNullable<QuarterlyDiscount['quarterlyDiscount']>;

const toNumber = (money: Money | null): number => Number(money?.amount ?? 0);

/** The used and remaining amounts of this quarter's discount. */
function DiscountCap({ discount }: { discount: Discount }) {
  const { textSecondary } = usePalette();
  const currency = useLocale()?.discountCapCurrency;
  const { convertedCurrentAmount, convertedMaximumAmount, currentAmount, maximumAmount } = discount;
  const remaining = roundDiscountPoints(Math.max(toNumber(maximumAmount) - toNumber(currentAmount), 0));
  return (
    <View style={styles.cap}>
      <Text accessibilityRole="header" type="georgia-xl">
        {i18n.string(strings.capInformation)}
      </Text>
      <View style={styles.amounts}>
        <Text type="georgia-md">{`${currentAmount?.amount ?? 0} / ${maximumAmount?.amount} USD`}</Text>
        {currency && convertedMaximumAmount?.amount && (
          <Text color={textSecondary} type="georgia-md">
            {`[${convertedCurrentAmount?.amount ?? 0} / ${convertedMaximumAmount.amount} ${currency}]`}
          </Text>
        )}
      </View>
      <Text letterSpacing={2} type="proxima-2xs">
        {`${remaining} ${i18n.string(strings.remaining)}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 32, marginHorizontal: 25 },
  text: { lineHeight: 24 },
  link: { lineHeight: 24, textDecorationLine: 'underline' },
  cap: { alignItems: 'center' },
  amounts: { alignItems: 'center', gap: 4, marginBottom: 8, marginTop: 20 },
});
