import { View } from 'react-native';
import { BulletLine } from '@/components/ui/BulletLine';
import { LinkText } from '@/components/ui/LinkText';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import { formatPickupDay } from '@/screens/drawings/drawingFormatters';

const strings = keys.drawing.entryReceived;

type Props = { entry: PartialDrawingEntry; hasCode: boolean; onShowTerms: () => void };

export function PickupInstructions({ entry, hasCode, onShowTerms }: Props) {
  const { pickupDate, pickupTimeWindow, store } = entry;
  const lines = [
    store?.name &&
      pickupDate &&
      i18n.string(strings.pickupInstructions1, {
        date: formatPickupDay(pickupDate),
        store: store.name,
      }),
    pickupTimeWindow && i18n.string(strings.pickupInstructions2, { timeRange: pickupTimeWindow }),
    i18n.string(hasCode ? strings.pickupInstructions3 : keys.drawing.pickUpDesc),
  ].filter(Boolean);
  return (
    <View style={{ gap: 8 }}>
      {lines.map((line) => (
        <BulletLine key={line} type={TYPE}>
          <Text type={TYPE}>{line}</Text>
        </BulletLine>
      ))}
      <BulletLine type={TYPE}>
        <LinkText
          linkTextStyle={LINK}
          links={[
            `${i18n.string(strings.pickupInstructions4)} `,
            { text: i18n.string(strings.pickupInstructions5), onLinkPress: onShowTerms },
          ]}
          type={TYPE}
        />
      </BulletLine>
    </View>
  );
}

const TYPE = 'proxima-regular-sm';
const LINK = { fontWeight: 'bold', textDecorationLine: 'underline' } as const;
