import { getCorlaWebViewOptions } from '@/navigation/webPageOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: getCorlaWebViewOptions,
  title: 'Help page',
  line: 'A page of the shop’s web site.',
});
