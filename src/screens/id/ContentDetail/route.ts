import { withTopBarTitle } from '@/navigation/screenOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: () => withTopBarTitle(''),
  title: 'Film',
  line: 'One film or story.',
});
