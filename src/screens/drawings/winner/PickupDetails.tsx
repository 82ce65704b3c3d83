import { StyleSheet, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { addressToString, launchMap } from '@/core/utilities/addresses';
import { i18n, keys } from '@/i18n/i18n';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import type { Drawing } from '@/records/loyalty/records.generated';
import { PickupInstructions } from './PickupInstructions';

type Props = {
  drawing: Pick<Drawing, 'stores'>;
  entry: PartialDrawingEntry;
  hasCode: boolean;
  onShowTerms: () => void;
};

/** The instructions for picking up a win, with the store's address and directions. */
export function PickupDetails({ drawing, entry, hasCode, onShowTerms }: Props) {
  const { store } = entry;
  const openDirections = () => {
    // The coordinates come from the entry's own store, since a drawing's list of stores doesn't contain them.
    const isListed = drawing.stores?.edges?.some(({ node }) => node?.id === store?.id);
    const { latitude, longitude } = store?.address ?? {};
    if (!isListed || !latitude || !longitude) return;
    return launchMap(latitude, longitude, store?.address ?? undefined);
  };
  return (
    <View style={styles.block}>
      <PickupInstructions entry={entry} hasCode={hasCode} onShowTerms={onShowTerms} />
      {store && (
        <View style={styles.store}>
          <View style={styles.address}>
            <Text type="proxima-bold-sm">{store.name}</Text>
            <Text type="proxima-regular-sm">{addressToString(store.address)}</Text>
          </View>
          <CTAButton
            handleOnPress={openDirections}
            style={styles.directions}
            text={i18n.string(keys.getYourWinNotification.getDirectionsButton)}
            type="secondary"
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  // On a narrow phone, the button wraps below the address.
  store: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 16, marginTop: 24 },
  // With `flexBasis` alone, a phone would shrink the address instead of wrapping the row.
  address: { flexBasis: 160, flexGrow: 1, gap: 4, minWidth: 160 },
  directions: { minWidth: 140 },
});
