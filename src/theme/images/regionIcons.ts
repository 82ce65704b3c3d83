import ca from '@assets/icons/flags/ca.png';
import eu from '@assets/icons/flags/eu.png';
import ja from '@assets/icons/flags/ja.png';
import uk from '@assets/icons/flags/uk.png';
import us from '@assets/icons/flags/us.png';
import { fitToScreen } from '@platform/layout/screenDensity';

/** The flags of the regions. The UK and Japan have the keys "uk" and "ja". */
export const regionIcons = fitToScreen({ us, ca, eu, uk, ja });
