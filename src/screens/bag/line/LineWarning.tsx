import { useSelector } from 'react-redux';
import { Text } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { i18n, keys } from '@/i18n/i18n';
import type { RootState } from '@/state/store';
import type { Refusal } from './useQuantity';

const refusals: Record<Refusal, string> = {
  limit: keys.cart.maxQuantity,
  fewerLeft: keys.cart.fewerLeft,
  soldOut: keys.pdp.soldOutError,
  failed: keys.cart.changeFailed,
};

/** Why a line is not as the shopper wanted it. */
export function LineWarning({ lineId, refusal }: { lineId: string; refusal?: Refusal }) {
  const { textError } = usePalette();
  const isShort = useSelector(({ cart }: RootState) =>
    cart.notices.some((notice) => notice.lineId === lineId),
  );
  const warning = refusal ? refusals[refusal] : isShort && keys.cart.fewerLeft;
  if (!warning) return null;
  return (
    <Text accessibilityLiveRegion="polite" color={textError} type="proxima-regular-xs">
      {i18n.string(warning)}
    </Text>
  );
}
