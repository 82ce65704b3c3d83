import type { Palette } from '@/theme/palettes';
import { getPalette } from '@/theme/styles';
import { useTheme } from '@/theme/ThemeProvider';

/** Returns the palette of a theme; by default, the nearest provider's. */
export function usePalette(theme?: string): Palette {
  const nearest = useTheme();
  return getPalette(theme ?? nearest);
}
