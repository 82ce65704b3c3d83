import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.id_v2.loyalty.achievements.title),
  title: 'Achievements',
  line: 'What the member has reached.',
});
