import { keys } from '@/i18n/i18n';
import { withTopBar } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: withTopBar(() => keys.accountDetails.help),
  title: 'Help',
  line: 'Questions and contact.',
  links: { Questions: '/faq', Contact: '/contact' },
});
