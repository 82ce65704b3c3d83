import { omitPrivateParameters } from '@/core/logging/privateParameters';
import { redact } from '@/core/logging/redact';
import { screenView } from '@/reports/analytics/screenView';
import { startView } from '@/reports/monitoring';
import { getFeedIndex } from './feedIndex';
import { getPathFromState } from './linking/getPathFromState';
import type { NavigatorState } from './linking/navigatorState';
import { getRootState, navigationRef } from './navigationRef';
import { isRootTabName, type ScreenName } from './routes';

type Route = NonNullable<ReturnType<typeof navigationRef.getCurrentRoute>>;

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

function report(): void {
  const state = getRootState();
  const route = state && navigationRef.getCurrentRoute();
  if (!route || !isScreen(route.name)) return;
  const { key, path } = getPage(route, state);
  if (key === lastKey) return;
  // Sign-in links put secrets into the parameters.
  const reportedPath = redact(path);
  const parameters = {
    previous_route_key: lastKey,
    previous_route_name: lastName,
    route_params: redact(route.params && omitPrivateParameters(route.params)),
  };
  lastKey = key;
  lastName = route.name;
  if (!STORIES.includes(route.name)) screenView(reportedPath, parameters);
  startView(reportedPath, parameters);
}

/** Reports the visible screen, once each time it appears. */
export function trackCurrentScreen(): void {
  clearTimeout(timer);
  timer = setTimeout(report, MIN_VISIBLE_MS);
}
