import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { useIsEntered } from './useIsEntered';

/** Leads to a drawing's entry, once. */
export function CardButton({ drawing }: { drawing: DrawingReduced }) {
  const { push } = useNavigator();
  const isEntered = useIsEntered(drawing);
  return (
    <CTAButton
      disabled={isEntered !== false}
      handleOnPress={() => push(`/drawingsLaunched/${drawing.id}`)}
      text={i18n.string(isEntered ? keys.drawing.drawingEntered : keys.drawing.enter)}
    />
  );
}
