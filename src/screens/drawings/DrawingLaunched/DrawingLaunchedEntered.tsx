import { View } from 'react-native';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { Text } from '@/components/ui/Text/Text';
import { useAppTimezone } from '@/core/dates/appTimezone';
import { addressToString } from '@/core/utilities/addresses';
import { i18n, keys } from '@/i18n/i18n';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import { formatDrawingTime, formatPickupDay } from '@/screens/drawings/drawingFormatters';
import { isPickup } from '@/screens/drawings/winner/isPickup';
import { createStyles, useStyles } from '@/theme/styles';
import type { DrawingPhase } from './drawingPhase';
import { toSize } from './entrySelection';

const strings = keys.drawing;

type Row = { titleKey: string; name?: string | null; value?: string | null };

const getStoreRow = (titleKey: string, { store }: PartialDrawingEntry): Row => ({
  titleKey,
  name: store?.address ? store.name : null,
  value: addressToString(store?.address),
});

const getEntryRows = ({ drawing: { endAt }, drawingEntry: entry, phase }: Props, zone: string): Row[] => [
  {
    titleKey: phase === 'ended' ? strings.drawingEnded : strings.drawingEnds,
    value: formatDrawingTime(endAt, zone),
  },
  { titleKey: strings.size, value: entry.variant && toSize(entry.variant).name },
  getStoreRow(strings.storeInfo, entry),
];

const getPickupRows = (entry: PartialDrawingEntry): Row[] => [
  { titleKey: strings.yourEntry, value: entry.variant && toSize(entry.variant).name },
  { titleKey: strings.date, value: entry.pickupDate && formatPickupDay(entry.pickupDate) },
  { titleKey: strings.time, value: entry.pickupTimeWindow },
  getStoreRow(strings.location, entry),
];

type Props = { drawing: DrawingDetails; drawingEntry: PartialDrawingEntry; phase: DrawingPhase };

/** The details of an entry: its size and store, or for a win when and where to pick it up. */
export function DrawingLaunchedEntered(props: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { drawing, drawingEntry } = props;
  const zone = useAppTimezone();
  const isPickupWin = isPickup(drawing, drawingEntry);
  const rows = isPickupWin ? getPickupRows(drawingEntry) : getEntryRows(props, zone);
  return (
    <View style={styles.panel}>
      <Text accessibilityRole="header" style={styles.title} type="proxima-bold-xs">
        {i18n.string(isPickupWin ? strings.pickupDetails : strings.drawingInfo)}
      </Text>
      {rows.map(
        ({ name, titleKey, value }) =>
          value && (
            <View key={titleKey} style={styles.row}>
              <Text type="proxima-2xs">{i18n.string(titleKey)}</Text>
              {name && (
                <Text color={palette.textSecondary} type="proxima-regular-xs">
                  {name}
                </Text>
              )}
              <Text color={palette.textSecondary} type="proxima-regular-xs">
                {value}
              </Text>
            </View>
          ),
      )}
    </View>
  );
}

const stylesFactory = createStyles(({ bordersLight }) => ({
  panel: { borderBottomWidth: 1, borderColor: bordersLight, marginBottom: 24, marginHorizontal: 20 },
  title: { paddingBottom: 16 },
  row: { borderColor: bordersLight, borderTopWidth: 1, gap: 6, paddingVertical: 14 },
}));
