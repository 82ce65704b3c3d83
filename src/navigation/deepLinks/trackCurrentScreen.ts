import { hidePrivateParameters } from '@/core/logging/privateParameters';
import { getPathFromState } from '@/navigation/linking/getPathFromState';
import { patternTree } from '@/navigation/linking/patterns';
import type { navigationRef } from '@/navigation/navigationRef';
import { isRootTabName } from '@/navigation/routes';
import { screenView } from '@/reports/analytics/screenView';
import { startView } from '@/reports/monitoring/monitoring';

let lastKey: string | undefined;
let lastName: string | undefined;

/** The stories' feed reports its own views. */
const shouldTrackScreenView = (path: string): boolean =>
  !path.startsWith('/discover/') || /^\/discover\/(PDP|pindex)\//.test(path);

/** A navigator whose own screens have yet to load is no screen. */
const isScreen = (routeName: string): boolean => routeName !== 'Home' && !isRootTabName(routeName);

/** Reports the screen on show, once each time it comes up anew. */
export function trackCurrentScreen(container: typeof navigationRef): void {
  const route = container.getCurrentRoute();
  const state = container.getRootState();
  if (!route || !state || route.key === lastKey || !isScreen(route.name)) return;
  const statePath = getPathFromState(state, patternTree);
  const path = statePath === undefined ? '' : `/${statePath}`;
  const report = {
    route: {
      key: route.key,
      name: route.name,
      params: route.params && hidePrivateParameters(route.params),
      data: { id: route.key, path },
      meta: {
        ...(lastKey !== undefined && { previousRouteKey: lastKey }),
        ...(lastName !== undefined && { previousRouteName: lastName }),
      },
    },
  };
  lastKey = route.key;
  lastName = route.name;
  if (shouldTrackScreenView(path)) screenView(report);
  startView(report);
}
