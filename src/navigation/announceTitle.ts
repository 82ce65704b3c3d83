import { announceScreenName } from '@platform/controls/screenName';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { navigationRef } from './navigationRef';

const hasTitle = g.object({ headerTitle: g.string().optional(), title: g.string().optional() });

/** The time in which a screen names itself after what it shows. */
const NAMING_MS = 200;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Has a screen reader tell which screen is visible. */
export function announceTitle(): void {
  clearTimeout(timer);
  timer = setTimeout(() => {
    // A navigator that is removed still reports the changes that this makes to its titles.
    if (!navigationRef.isReady()) return;
    const options = validate(navigationRef.getCurrentOptions(), hasTitle);
    const title = options?.headerTitle ?? options?.title;
    if (title) announceScreenName(title);
  }, NAMING_MS);
}
