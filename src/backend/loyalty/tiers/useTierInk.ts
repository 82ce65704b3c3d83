import { usePalette } from '@/components/ui/Text/usePalette';
import { makeLegible } from '@/core/utilities/colors';
import { useTierInfo } from './useTierInfo';

/** The colour of the member's tier or card for texts and thin lines: some of these can't be read on the screen as they are. */
export function useTierInk(): string {
  const { tierColor } = useTierInfo();
  const { systemBackgroundPrimary } = usePalette();
  return makeLegible(tierColor, systemBackgroundPrimary);
}
