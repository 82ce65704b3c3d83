import { omitPrivateParameters } from '@/core/logging/privateParameters';
import { screenView } from '@/reports/analytics/screenView';
import { startView } from '@/reports/monitoring/monitoring';
import { getFeedIndex } from './feedIndex';
import { getPathFromState } from './linking/getPathFromState';
import type { NavigatorState } from './linking/navigatorState';
import type { navigationRef } from './navigationRef';
import { isRootTabName, type ScreenName } from './routes';

type Container = typeof navigationRef;
type Route = NonNullable<ReturnType<Container['getCurrentRoute']>>;

/** Screens that are visible for a shorter time aren't reported, such as one that opens another at once. */
const MIN_VISIBLE_MS = 100;

let timer: ReturnType<typeof setTimeout> | undefined;
let lastKey: string | undefined;
let lastName: string | undefined;

/** Screens whose views the feed reports to analytics itself, with their posts. */
const STORIES: readonly string[] = ['DiscoverStory', 'LoyaltyDiscoverStory'] satisfies ScreenName[];

/**
 * Returns whether a route is a screen. Navigators whose screens are still loading, and sheets over a screen, are not.
 */
const isScreen = (routeName: string): boolean =>
  !['Home', 'ModalHost'].includes(routeName) && !isRootTabName(routeName);

/** Returns the reported page of a route. The home's two feeds count as two pages, and gates have their own names. */
function getPage({ key, name, params }: Route, state: NavigatorState) {
  if (name === 'DiscoverHome' && getFeedIndex(params) === 1) return { key: `${key}-1`, path: '/for_you' };
  return { key, path: `/${getPathFromState(state) ?? name}` };
}

function report(container: Container): void {
  if (!container.isReady()) return;
  const route = container.getCurrentRoute();
  const state = container.getRootState();
  if (!route || !state || !isScreen(route.name)) return;
  const { key, path } = getPage(route, state);
  if (key === lastKey) return;
  const props = {
    route: {
      key,
      name: route.name,
      params: route.params && omitPrivateParameters(route.params),
      data: { id: key, path },
      meta: {
        ...(lastKey !== undefined && { previousRouteKey: lastKey }),
        ...(lastName !== undefined && { previousRouteName: lastName }),
      },
    },
  };
  lastKey = key;
  lastName = route.name;
  if (!STORIES.includes(route.name)) screenView(props);
  startView(props);
}

/** Reports the visible screen, once each time it appears. */
export function trackCurrentScreen(container: Container): void {
  clearTimeout(timer);
  timer = setTimeout(() => report(container), MIN_VISIBLE_MS);
}
