import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.checkout),
  title: 'Drawing checkout',
  line: 'The checkout of a drawing.',
});
