import { makeLegible } from '@/core/utilities/colors';
import { usePalette } from '@/theme/styles';
import { useTierInfo } from './useTierInfo';

/** Returns the color of the member's tier or card for text and thin lines, adjusted to be legible. */
export function useTierTextColor(): string {
  const { tierColor } = useTierInfo();
  const { systemBackgroundPrimary } = usePalette();
  return makeLegible(tierColor, systemBackgroundPrimary);
}
