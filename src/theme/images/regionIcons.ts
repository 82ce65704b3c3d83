import ca from '@assets/interim/flag_ca.png';
import eu from '@assets/interim/flag_eu.png';
import ja from '@assets/interim/flag_ja.png';
import uk from '@assets/interim/flag_uk.png';
import us from '@assets/interim/flag_us.png';

/** Region flags; the United Kingdom and Japan go by their own short names. */
export const regionIcons = { us, ca, eu, uk, ja };
