import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.drawings),
  title: 'Drawings',
  line: 'Raffles for limited releases.',
  links: { Drawing: '/drawingsLaunched/1', 'Drawing checkout': '/drawings/checkout' },
});
