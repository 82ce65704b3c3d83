/*
 * Puts a title that suits the phase above a time that the caller has already formatted.
 */
import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { DrawingPhase } from '../drawingPhase';

/**
 * The titles must match the time passed in: the product info gives the start for `upcoming` and
 * the end for the other two.
 */
const titles = {
  upcoming: keys.drawing.drawingBegins,
  started: keys.drawing.drawingEnds,
  ended: keys.drawing.drawingEnded,
};

/** The time at which a drawing starts, ends or has ended. */
export function DrawingTime({ phase, time }: { phase: DrawingPhase; time: string }) {
  return (
    <View style={{ gap: 6, paddingVertical: 16 }}>
      <Text type="proxima-bold-2xs">{i18n.string(titles[phase])}</Text>
      <Text type="proxima-regular-xs">{time}</Text>
    </View>
  );
}
