import { useSelector } from 'react-redux';
import { Text } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { i18n, keys } from '@/i18n/i18n';
import type { RootState } from '@/state/store';

/** The reason for which a line has another quantity than the shopper wanted. */
export function LineWarning({ lineId, refusal }: { lineId: string; refusal?: string }) {
  const { textError } = usePalette();
  const isShort = useSelector(({ cart }: RootState) =>
    cart.notices.some((notice) => notice.lineId === lineId),
  );
  const warning = refusal ?? (isShort ? i18n.string(keys.cart.fewerLeft) : undefined);
  if (!warning) return null;
  return (
    <Text accessibilityLiveRegion="polite" color={textError} type="proxima-regular-xs">
      {warning}
    </Text>
  );
}
