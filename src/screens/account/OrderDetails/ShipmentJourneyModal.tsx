import { ScrollView, StyleSheet, View } from 'react-native';
import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { Text } from '@/components/ui/Text/Text';
import { formatDate } from '@/core/dates/operations';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import type { WondermentShipmentEvent } from '@/screens/account/tracking/WondermentDataSource';

/** Removes HTML from the tracking service's texts, which are cut from web pages. */
const clean = (text?: string | null): string => cleanText(text ?? '').replace('&nbsp', '');

const getDetails = ({ details }: WondermentShipmentEvent): string =>
  clean(details)
    .split('\n')
    .map((line) => line.trim())
    .join('\n');

type Props = ModalControls<void> & { shipmentJourney: readonly WondermentShipmentEvent[] };

/** The events on a parcel's way, with their places and times. */
export const ShipmentJourneyModal = makeModal(
  ({ reject, shipmentJourney }: Props) => (
    <>
      <ModalHeader onClose={() => reject()} title={i18n.string(keys.myOrderDetails.shipmentJourney)} />
      <ScrollView contentContainerStyle={styles.list}>
        {shipmentJourney.map((event) => {
          const details = getDetails(event);
          const place = clean(event.locationDisplay);
          return (
            <View key={`${event.date}-${event.details}`} style={styles.event}>
              {details !== '' && <Text fontWeight="600">{details}</Text>}
              {event.date && <Text type="base-xs">{formatDate(event.date, 'ddd, MMMM D, YYYY h:mm A')}</Text>}
              {place !== '' && <Text type="base-xs">{place}</Text>}
            </View>
          );
        })}
      </ScrollView>
    </>
  ),
  'dark',
);

const styles = StyleSheet.create({
  list: { gap: 24, padding: 20 },
  event: { gap: 4 },
});
