import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { usePalette } from '@/components/ui/Text/usePalette';
import { isLegible } from '@/core/utilities/colors';

/** The second colour of the member's tier or card; where it can't be read on this ground, their first. */
export function usePointsColor(): string {
  const { secondaryHexColor, tierColor } = useTierInfo();
  const { pointsText, systemBackgroundPrimary } = usePalette();
  const own = [secondaryHexColor, tierColor].find(
    (color) => color && isLegible(color, systemBackgroundPrimary),
  );
  return own ?? pointsText;
}
