import { withRouteParamTitle } from '@/navigation/screenOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: withRouteParamTitle('', { useTopBar: true }),
  title: 'Web page',
  line: 'A page of the web, inside the app.',
});
