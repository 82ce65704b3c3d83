import { announceScreenName } from '@platform/controls/screenName';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { navigationRef } from './navigationRef';

const hasTitle = g.object({ headerTitle: g.string().optional(), title: g.string().optional() });

/** The delay for screens that set their title after they have opened. */
const TITLE_DELAY_MS = 200;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Announces the visible screen to screen readers. */
export function announceTitle(): void {
  clearTimeout(timer);
  timer = setTimeout(() => {
    // A navigator still emits "options" events while it unmounts.
    if (!navigationRef.isReady()) return;
    const options = validate(navigationRef.getCurrentOptions(), hasTitle);
    const title = options?.headerTitle ?? options?.title;
    if (title) announceScreenName(title);
  }, TITLE_DELAY_MS);
}
