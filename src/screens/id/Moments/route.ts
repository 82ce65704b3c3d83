import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.id_v2.loyalty.moments.title),
  title: 'Moments',
  line: 'Events for members.',
  links: { Moment: '/id/moment/1' },
});
