import { logAnalyticsEvent } from '@platform/analytics';
import { logError } from '@/core/logging/console';

/** What the navigation tells of the screen on show. */
export type ScreenTrackingProps = {
  route: {
    key: string;
    name: string;
    params?: object;
    data?: { id: string; path: string };
    meta: { previousRouteKey?: string; previousRouteName?: string };
  };
};

/** A path such as "//shop/PDP/abc/?x=1" as "shop/PDP/abc". */
const getScreenName = (path: string): string =>
  path
    .replace(/^\/+/, '')
    .replace(/[?#].*$/s, '')
    .replace(/\/+$/, '');

const getTitle = (params: object = {}): string | undefined =>
  'title' in params && typeof params.title === 'string' ? params.title : undefined;

/** Reports the screen on show to the analytics service. */
export function screenView({ route }: ScreenTrackingProps): void {
  const { data, key, meta, name, params } = route;
  const screenName = data && getScreenName(data.path);
  const title = getTitle(params);
  logAnalyticsEvent('screen_view', {
    screen_name: screenName ?? title ?? name,
    screen_class: screenName?.split('/')[0] ?? title ?? key,
    previous_route_key: meta.previousRouteKey,
    previous_route_name: meta.previousRouteName,
    route_params: params,
  }).catch(logError);
}
