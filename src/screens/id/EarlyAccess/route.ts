import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.id_v2.loyalty.earlyAccess.title),
  title: 'Early access',
  line: 'Collections that members see first.',
});
