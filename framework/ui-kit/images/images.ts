import { selectImageDensity } from '@platform/layout/screenDensity';
import arrow from './arrow.png';
import check from './check.png';
import close from './close.png';

/** The kit's own images, in the resolution of the screen. */
export const images = selectImageDensity({ arrow, check, close });
