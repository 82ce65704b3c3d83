import { Image, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { formatWithTimezone, useAppTimezone } from '@/core/dates/appTimezone';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { sendAnalyticsEvent } from '@/reports/analytics/events';
import { useDrawingPhase } from '@/screens/drawings/DrawingLaunched/drawingPhase';
import { getDrawingName, getDrawingPrice } from '@/screens/drawings/drawingFormatters';
import { type EntryMode, getEntryModes } from '@/screens/drawings/entryModes';
import { useEntry } from '@/screens/drawings/useEntry';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

export const MIN_IMAGE_HEIGHT = 335;

const { badge, drawingEnded, preEnter, usOnly } = keys.drawing;

const getBadge = ([mode, otherMode]: readonly EntryMode[]): string | undefined => {
  if (otherMode) return badge.both;
  return mode && (mode === 'ONLINE' ? badge.online : badge.inStore);
};

type Props = {
  drawing: DrawingReduced;
  type: 'closed' | 'live';
  width?: number;
  /** Whether the card is a recommendation in the feed, so that opening it is reported to analytics. */
  discover?: boolean;
  /** Whether the card is far out of view, so that its image doesn't load yet. */
  isOffscreen?: boolean;
};

/** The card of a drawing. The card of a live one opens the drawing's page. */
export function DrawingCard({ discover = false, drawing, isOffscreen, type, width }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const { push } = useNavigator();
  const isLive = type === 'live';
  const name = getDrawingName(drawing);
  const amount = getDrawingPrice(drawing);
  const price = amount?.value.gt(0) && i18n.currency(amount);
  const modeLabel = getBadge(getEntryModes(drawing));
  const labels = [modeLabel && i18n.string(modeLabel), !drawing.international && i18n.string(usOnly)];
  const height = Math.max(MIN_IMAGE_HEIGHT, screenWidth - 80);
  const { endAt, id, product, tier } = drawing;
  const end = formatWithTimezone(endAt, useAppTimezone(), isLive ? 'MMMM D, h:mm a' : 'MMMM D, YYYY h:mm a');
  const openDrawing = () => {
    if (discover) {
      const eventType = 'for_you_drawings_card_view_details';
      sendAnalyticsEvent({ eventType, drawing_id: id, drawing_type: type });
    }
    push(`/drawingsLaunched/${id}`);
  };
  return (
    <View style={{ width }}>
      <Pressable
        accessibilityLabel={name}
        accessibilityRole={isLive ? 'button' : 'image'}
        details={[price, ...labels, tier?.name]}
        disabled={!isLive}
        onPress={openDrawing}
        style={[styles.image, { height }]}
      >
        <MediaComponent
          imageProps={{ resizeMode: 'cover' }}
          imageWidth={width ?? screenWidth - 40}
          style={styles.media}
          url={(!isOffscreen && product?.image?.src) || undefined}
        />
        <View style={styles.top}>
          {price && <Text type="proxima-bold-2xs">{price}</Text>}
          <View style={styles.badge}>
            {labels.map(
              (label) =>
                label && (
                  <Text key={label} textAlign="right" type="proxima-bold-2xs">
                    {label}
                  </Text>
                ),
            )}
          </View>
        </View>
        {tier?.name && (
          <Text
            color="#FFFFFF"
            style={[styles.tier, { backgroundColor: tier.hexColor ?? '#000000' }]}
            type="proxima-bold-2xs"
          >
            {tier.name}
          </Text>
        )}
      </Pressable>
      <Text style={styles.name} type="georgia-lg">
        {name}
      </Text>
      {isLive ? (
        end && <Text type="proxima-2xs">{`${i18n.string(preEnter)} ${end}`}</Text>
      ) : (
        <View style={styles.ended}>
          <Image resizeMode="contain" source={assetsImages.drawing.lock} style={styles.lock} />
          <Text style={styles.time} type="proxima-2xs">
            {[i18n.string(drawingEnded), end].filter(Boolean).join(' ')}
          </Text>
        </View>
      )}
      {isLive && (
        <View style={styles.button}>
          <CardButton drawing={drawing} />
        </View>
      )}
    </View>
  );
}

/** The button of a drawing's card. It opens a drawing that can be entered. */
function CardButton({ drawing }: { drawing: DrawingReduced }) {
  const { push } = useNavigator();
  const entry = useEntry(drawing);
  const isOver = useDrawingPhase(drawing) === 'ended';
  const closedLabel = isOver ? keys.drawing.drawingEnded : entry && keys.drawing.drawingEntered;
  if (!closedLabel && !getEntryModes(drawing).length) {
    return <Text type="proxima-regular-xs">{i18n.string(keys.drawing.unknownEntry)}</Text>;
  }
  return (
    <CTAButton
      disabled={isOver || entry !== null}
      handleOnPress={() => push(`/drawingsLaunched/${drawing.id}`)}
      text={i18n.string(closedLabel || keys.drawing.enter)}
    />
  );
}

const stylesFactory = createStyles(({ systemBackgroundSecondary }) => ({
  image: { backgroundColor: systemBackgroundSecondary, overflow: 'hidden', width: '100%' },
  media: { height: '100%', width: '100%' },
  top: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, left: 12, position: 'absolute', right: 12, top: 12 },
  badge: { gap: 4, marginLeft: 'auto' },
  tier: { bottom: 12, paddingHorizontal: 8, paddingVertical: 4, position: 'absolute', right: 12 },
  name: { marginBottom: 6, marginTop: 14 },
  ended: { flexDirection: 'row', gap: 6 },
  lock: { height: 12, width: 12 },
  time: { flex: 1 },
  button: { marginTop: 16 },
}));
