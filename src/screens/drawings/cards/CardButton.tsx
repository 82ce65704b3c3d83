import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { useDrawingPhase } from '@/screens/drawings/DrawingLaunched/drawingPhase';
import { getEntryModes } from '@/screens/drawings/entryModes';
import { useEntry } from '@/screens/drawings/useEntry';

/** The button of a drawing's card. It opens a drawing that can be entered. */
export function CardButton({ drawing }: { drawing: DrawingReduced }) {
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
