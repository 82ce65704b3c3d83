import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.id.content.title),
  title: 'Content',
  line: 'Films and stories for members.',
  links: { Film: '/id/exclusiveContent/1' },
});
