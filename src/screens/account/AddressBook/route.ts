import { keys } from '@/i18n/i18n';
import { withTopBar } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: withTopBar(() => keys.accountDetails.addressBook),
  title: 'Address book',
  line: 'Saved addresses.',
  links: { 'New address': '/account/address-book/add-address' },
});
