import { keys } from '@/i18n/i18n';
import { withTopBar } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: withTopBar(() => keys.id_v2.settings.sections.accountDetails),
  title: 'Account details',
  line: 'Everything about the account.',
  links: {
    'Personal details': '/account/personal-details',
    'Address book': '/account/address-book',
    Region: '/account/region',
    Help: '/account/help',
  },
});
