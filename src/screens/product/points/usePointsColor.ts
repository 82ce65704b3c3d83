import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { usePalette } from '@/components/ui/Text/usePalette';
import { isLegible } from '@/core/utilities/colors';

/** The color of points: the second one of the member's tier or card, or the first if only that is legible here. */
export function usePointsColor(): string {
  const { secondaryHexColor, tierColor } = useTierInfo();
  const { pointsText, systemBackgroundPrimary } = usePalette();
  const own = [secondaryHexColor, tierColor].find(
    (color) => color && isLegible(color, systemBackgroundPrimary),
  );
  return own ?? pointsText;
}
