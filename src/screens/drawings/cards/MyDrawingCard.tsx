import { Image, View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { formatWithTimezone, useAppTimezone } from '@/core/dates/appTimezone';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { sendAnalyticsEvent } from '@/reports/analytics/events';
import { useDrawingPhase } from '@/screens/drawings/DrawingLaunched/drawingPhase';
import { getDrawingName, getDrawingPrice } from '@/screens/drawings/drawingFormatters';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

const IMAGE_SIZE = 129;

/** With `discover`, the card is part of the feed, and opening it is reported to analytics. */
type Props = { drawing: DrawingReduced; discover?: boolean };

/** A drawing that the member has entered. */
export function MyDrawingCard({ discover = false, drawing }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const { endAt, id, product } = drawing;
  const isOver = useDrawingPhase(drawing) === 'ended';
  const name = getDrawingName(drawing);
  const price = getDrawingPrice(drawing);
  const end = formatWithTimezone(endAt, useAppTimezone());
  const details = [
    end && i18n.string(isOver ? keys.drawing.drawingEnded : keys.drawing.drawingEnds),
    end,
    price && i18n.currency(price),
  ].filter((detail) => detail !== undefined);
  const openDrawing = () => {
    if (discover) {
      sendAnalyticsEvent({ eventType: 'for_you_drawings_view_details', drawing_id: id });
    }
    push(`/drawingsLaunched/${id}`);
  };
  return (
    <Pressable
      accessibilityLabel={name}
      accessibilityRole="button"
      details={details}
      onPress={openDrawing}
      style={styles.row}
    >
      <View style={styles.image}>
        <MediaComponent imageWidth={IMAGE_SIZE} style={styles.media} url={product?.image?.src ?? undefined} />
      </View>
      <View style={styles.details}>
        <Text type="georgia-md">{name}</Text>
        {details.map((detail) => (
          <Text key={detail} type="proxima-2xs">
            {detail}
          </Text>
        ))}
      </View>
      <Image source={assetsImages.arrowRightBold} style={styles.arrow} />
    </Pressable>
  );
}

const stylesFactory = createStyles(({ separatorPrimary, systemBackgroundSecondary }) => ({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: separatorPrimary,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 16,
    // Consecutive cards share the line between them.
    marginTop: -1,
    paddingRight: 16,
  },
  image: { alignSelf: 'stretch', backgroundColor: systemBackgroundSecondary, justifyContent: 'center' },
  media: { height: IMAGE_SIZE, width: IMAGE_SIZE },
  details: { flex: 1, gap: 6, paddingVertical: 12 },
  arrow: { height: 20, width: 20 },
}));
