import { hidePrivateParameters } from '@/core/logging/privateParameters';
import { getFeedIndex } from '@/navigation/feedIndex';
import { getPathFromState } from '@/navigation/linking/getPathFromState';
import type { NavigatorState } from '@/navigation/linking/navigatorState';
import { patternTree } from '@/navigation/linking/patterns';
import type { navigationRef } from '@/navigation/navigationRef';
import { isRootTabName, ROUTES } from '@/navigation/routes';
import { screenView } from '@/reports/analytics/screenView';
import { startView } from '@/reports/monitoring/monitoring';

type Container = typeof navigationRef;
type Route = NonNullable<ReturnType<Container['getCurrentRoute']>>;

/** On the way to a screen the app passes the first one of its tab, which nobody sees. */
const PASSING_MS = 100;

let timer: ReturnType<typeof setTimeout> | undefined;
let lastKey: string | undefined;
let lastName: string | undefined;

/** Stories report themselves: only the feed knows their posts. */
const STORIES: readonly string[] = [ROUTES.DISCOVER_STORY, ROUTES.LOYALTY_DISCOVER_STORY];

/** Neither a navigator whose own screens have yet to load nor a sheet over a screen is one. */
const isScreen = (routeName: string): boolean =>
  !['Home', 'ModalHost'].includes(routeName) && !isRootTabName(routeName);

/** The home's feeds are two pages. Gates have no path, but a name. */
function getPage({ key, name, params }: Route, state: NavigatorState) {
  if (name === ROUTES.DISCOVER && getFeedIndex(params) === 1) return { key: `${key}-1`, path: '/for_you' };
  return { key, path: `/${getPathFromState(state, patternTree) ?? name}` };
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
      params: route.params && hidePrivateParameters(route.params),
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

/** Reports the screen on show, once each time it comes up anew. */
export function trackCurrentScreen(container: Container): void {
  clearTimeout(timer);
  timer = setTimeout(() => report(container), PASSING_MS);
}
