import { keys } from '@/i18n/i18n';
import { withTopBar } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: withTopBar(() => keys.accountDetails.editAddress),
  title: 'Edit address',
  line: 'Changes to an address.',
});
