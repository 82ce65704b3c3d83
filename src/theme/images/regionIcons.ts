import ca from '@assets/icons/flags/ca.png';
import eu from '@assets/icons/flags/eu.png';
import gb from '@assets/icons/flags/gb.png';
import jp from '@assets/icons/flags/jp.png';
import us from '@assets/icons/flags/us.png';
import { selectImageDensity } from '@platform/layout/screenDensity';
import type { REGION } from '@/core/enums/regions';

export const regionIcons: Record<REGION, typeof us> = selectImageDensity({
  CA: ca,
  EU: eu,
  GB: gb,
  JP: jp,
  US: us,
});
