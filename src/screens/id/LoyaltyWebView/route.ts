import { i18n, keys } from '@/i18n/i18n';
import { withRouteParamTitle } from '@/navigation/screenOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: (scene) =>
    withRouteParamTitle(i18n.string(keys.screenTitles.id), { useTopBar: true, theme: 'darkMode' })(scene),
  title: 'Members’ page',
  line: 'A page for members.',
});
