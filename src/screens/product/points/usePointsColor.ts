import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { usePalette } from '@/components/ui/Text/usePalette';
import { isLegible } from '@/core/utilities/colors';

/**
 * Returns the color of points: the secondary color of the member's tier or card, or `tierColor` if only that is legible
 * on the background.
 */
export function usePointsColor(): string {
  const { secondaryHexColor, tierColor } = useTierInfo();
  const { pointsText, systemBackgroundPrimary } = usePalette();
  const tierOrCardColor = [secondaryHexColor, tierColor].find(
    (color) => color && isLegible(color, systemBackgroundPrimary),
  );
  return tierOrCardColor ?? pointsText;
}
