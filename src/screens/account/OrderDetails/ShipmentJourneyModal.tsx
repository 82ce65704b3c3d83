import { ScrollView, StyleSheet, View } from 'react-native';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { Text } from '@/components/ui/Text/Text';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import type { WondermentShipment, WondermentShipmentEvent } from './tracking';

/** Trims the tracking service's text, and removes a "&nbsp" left over from the web page that it was copied from. */
const clean = (text?: string | null): string => cleanText(text ?? '').replace('&nbsp', '');

const getDetails = ({ details }: WondermentShipmentEvent): string =>
  clean(details)
    .split('\n')
    .map((line) => line.trim())
    .join('\n');

const getProducts = ({ lineItems }: WondermentShipment): string =>
  (lineItems ?? [])
    .map(({ productName }) => clean(productName))
    .filter(Boolean)
    .join(', ');

function ShipmentEvent({ event }: { event: WondermentShipmentEvent }) {
  const details = getDetails(event);
  const location = clean(event.locationDisplay);
  const date = formatTime(event.date, useAppTimezone(), 'ddd, MMMM D, YYYY h:mm A');
  return (
    <View style={styles.event}>
      {details !== '' && <Text fontWeight="600">{details}</Text>}
      {date && <Text type="base-xs">{date}</Text>}
      {location !== '' && <Text type="base-xs">{location}</Text>}
    </View>
  );
}

type Props = ModalControls<void> & { parcels: readonly WondermentShipment[] };

/** The tracking events of each parcel, with places and times. Several parcels are distinguished by their products. */
export const ShipmentJourneyModal = makeModal(
  ({ parcels, reject }: Props) => (
    <>
      <ModalHeader onClose={() => reject()} title={i18n.string(keys.myOrderDetails.shipmentJourney)} />
      <ScrollView contentContainerStyle={styles.list}>
        {parcels.map((parcel, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: parcels have no IDs, and two may have the same contents.
          <View key={index} style={styles.parcel}>
            {parcels.length > 1 && (
              <Text accessibilityRole="header" type="georgia-lg">
                {getProducts(parcel)}
              </Text>
            )}
            {parcel.events?.map((event) => (
              <ShipmentEvent event={event} key={`${event.date}-${event.details}`} />
            ))}
          </View>
        ))}
      </ScrollView>
    </>
  ),
  'dark',
);

const styles = StyleSheet.create({
  list: { gap: 40, padding: 20 },
  parcel: { gap: 24 },
  event: { gap: 4 },
});
