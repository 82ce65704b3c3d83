import { StyleSheet, View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { getWebPagePath } from '@/navigation/linking/webPagePath';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { VoskOrder } from '@/records/loyalty/records.generated';
import { getRegionAndStore, getReturnsUrl } from './regionAndStore';
import { ShipmentJourneyModal } from './ShipmentJourneyModal';
import type { WondermentOrder } from './tracking';

type Props = {
  orderNumber: string;
  voskOrder: VoskOrder;
  wondermentOrder?: WondermentOrder | null;
};

/** The buttons of an order. Each is shown only if the order has the page that it opens. */
export function OrderActions({ orderNumber, voskOrder, wondermentOrder }: Props) {
  const { push } = useNavigator();
  const { data: membership } = useVoskCustomerQuery();
  const { fulfillmentStatus, id, receiptUrl, returns, store } = voskOrder;
  const parcels = wondermentOrder?.shipments ?? [];
  const canReturn = !store?.address && (fulfillmentStatus === 'PARTIAL' || fulfillmentStatus === 'FULFILLED');
  const returnsUrl = canReturn
    ? getReturnsUrl({ ...getRegionAndStore(voskOrder), email: membership?.email, orderNumber })
    : undefined;

  const openJourney = () => void showModal(ShipmentJourneyModal, { parcels }).catch(logError);

  return (
    <View style={styles.actions}>
      {parcels.some(({ events }) => events?.length) && (
        <Action name="showShipmentJourney" onPress={openJourney} />
      )}
      {receiptUrl && (
        <Action
          name="moreDetails"
          onPress={() => push(getWebPagePath(receiptUrl, i18n.string(keys.myOrderDetails.receiptTitle)))}
        />
      )}
      {returnsUrl && (
        <Action
          name="returnItems"
          onPress={() => push(getWebPagePath(returnsUrl, i18n.string(keys.myOrderDetails.returnItems)))}
        />
      )}
      {returns && returns.length > 0 && (
        <Action name="viewReturns" onPress={() => push(`/account/order/${id}/returns`)} />
      )}
    </View>
  );
}

type ActionName = 'moreDetails' | 'returnItems' | 'showShipmentJourney' | 'viewReturns';

const Action = ({ name, onPress }: { name: ActionName; onPress: () => void }) => (
  <CTAButton handleOnPress={onPress} text={i18n.string(keys.myOrderDetails[name])} type="secondary" />
);

const styles = StyleSheet.create({ actions: { gap: 12, marginTop: 24 } });
