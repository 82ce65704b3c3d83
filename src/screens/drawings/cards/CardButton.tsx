import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { useEntry } from '@/screens/drawings/useEntry';

/** Leads to a drawing's entry, once. */
export function CardButton({ drawing }: { drawing: DrawingReduced }) {
  const { push } = useNavigator();
  const entry = useEntry(drawing);
  return (
    <CTAButton
      disabled={entry !== null}
      handleOnPress={() => push(`/drawingsLaunched/${drawing.id}`)}
      text={i18n.string(entry ? keys.drawing.drawingEntered : keys.drawing.enter)}
    />
  );
}
