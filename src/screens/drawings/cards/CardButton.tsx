import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { usePhase } from '@/screens/drawings/DrawingLaunched/phase';
import { useEntry } from '@/screens/drawings/useEntry';

/** Leads to a drawing's entry, once. */
export function CardButton({ drawing }: { drawing: DrawingReduced }) {
  const { push } = useNavigator();
  const entry = useEntry(drawing);
  const isOver = usePhase(drawing) === 'ended';
  const closed = isOver ? keys.drawing.drawingEnded : keys.drawing.drawingEntered;
  return (
    <CTAButton
      disabled={isOver || entry !== null}
      handleOnPress={() => push(`/drawingsLaunched/${drawing.id}`)}
      text={i18n.string(isOver || entry ? closed : keys.drawing.enter)}
    />
  );
}
