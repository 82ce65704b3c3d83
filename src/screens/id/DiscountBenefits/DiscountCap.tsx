import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { roundDiscountPoints } from '@/core/utilities/money';
import { i18n, keys } from '@/i18n/i18n';
import type { Money, QuarterlyDiscount } from '@/records/loyalty/records.generated';
import { createStyles, useStyles } from '@/theme/styles';

type Discount = NonNullable<QuarterlyDiscount['quarterlyDiscount']>;

const toNumber = (money: Money | null): number => Number(money?.amount ?? 0);

/** The used and remaining amounts of this quarter's discount. */
export function DiscountCap({ discount }: { discount: Discount }) {
  const { palette, styles } = useStyles(stylesFactory);
  const currency = useLocale()?.discountCapCurrency;
  const { convertedCurrentAmount, convertedMaximumAmount, currentAmount, maximumAmount } = discount;
  const remaining = roundDiscountPoints(Math.max(toNumber(maximumAmount) - toNumber(currentAmount), 0));
  return (
    <View style={styles.cap}>
      <Text accessibilityRole="header" type="georgia-xl">
        {i18n.string(keys.id_v2.loyalty.discountBenefits.capInformation)}
      </Text>
      <View style={styles.amounts}>
        <Text type="georgia-md">{`${currentAmount?.amount ?? 0} / ${maximumAmount?.amount} USD`}</Text>
        {currency && convertedMaximumAmount?.amount && (
          <Text color={palette.textSecondary} type="georgia-md">
            {`[${convertedCurrentAmount?.amount ?? 0} / ${convertedMaximumAmount.amount} ${currency}]`}
          </Text>
        )}
      </View>
      <Text letterSpacing={2} type="proxima-2xs">
        {`${remaining} ${i18n.string(keys.id_v2.loyalty.discountBenefits.remaining)}`}
      </Text>
    </View>
  );
}

const stylesFactory = createStyles({
  cap: { alignItems: 'center' },
  amounts: { alignItems: 'center', gap: 4, marginBottom: 8, marginTop: 20 },
});
