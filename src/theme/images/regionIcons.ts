import ca from '@assets/icons/flags/ca.png';
import eu from '@assets/icons/flags/eu.png';
import ja from '@assets/icons/flags/ja.png';
import uk from '@assets/icons/flags/uk.png';
import us from '@assets/icons/flags/us.png';
import { fitToScreen } from '@platform/layout/screenDensity';
import type { REGION } from '@/core/enums/regions';

/** The flags of the regions, by the names of their files. */
export const regionIcons = fitToScreen({ us, ca, eu, uk, ja });

export const regionFlags: Record<REGION, typeof us> = {
  CA: regionIcons.ca,
  EU: regionIcons.eu,
  GB: regionIcons.uk,
  JP: regionIcons.ja,
  US: regionIcons.us,
};
