import { StyleSheet, View } from 'react-native';
import { useCustomerDiscountFeature } from '@/backend/loyalty/discounts/queries';
import { canReadFeature } from '@/backend/loyalty/discounts/scopes';
import { quarterlyDiscountQuery } from '@/backend/loyalty/queries/quarterlyDiscount';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { LinkText } from '@/components/ui/LinkText/LinkText';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { useModals } from '@/navigation/modals/StackModalProvider';
import { CorlaWebViewModal } from '@/screens/web/CorlaWebViewModal/CorlaWebViewModal';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { DiscountCap } from './DiscountCap';

const strings = keys.id_v2.loyalty.discountBenefits;

export function DiscountBenefitsComponent() {
  const { showModal } = useModals();
  const { isBlackTier } = useTierInfo();
  const { data } = useDefinedQuery(quarterlyDiscountQuery(), {
    enabled: canReadFeature(useCustomerDiscountFeature().scope),
  });
  const discount = data?.quarterlyDiscount?.quarterlyDiscount;
  const cap = !isBlackTier && discount?.maximumAmount?.amount ? discount : undefined;
  const showContact = () => showModal(CorlaWebViewModal, { type: 'contact' }).catch(logError);
  return (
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
  );
}

const styles = StyleSheet.create({
  page: { gap: 32, marginHorizontal: 25 },
  text: { lineHeight: 24 },
  link: { lineHeight: 24, textDecorationLine: 'underline' },
});
