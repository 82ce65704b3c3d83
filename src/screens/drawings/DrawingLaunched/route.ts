import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.drawing.drawingInfo),
  title: 'Drawing',
  line: 'One drawing, and how to enter it.',
  links: { 'Drawing checkout': '/drawings/checkout' },
});
