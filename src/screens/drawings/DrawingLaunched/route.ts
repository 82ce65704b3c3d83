import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

/** The page of a drawing, also before its start and after its end. */
export default defineScreen({
  load: () => import('./DrawingLaunched'),
  params: g.object({ drawingId: g.string() }),
  options: withoutTopBar(() => keys.drawing.drawingInfo),
});
