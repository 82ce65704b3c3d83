import { describeScreen, type ScreenTrackingProps } from '@/reports/screenTracking';
import { sendAnalyticsEvent } from './events';

/** Shortens a path such as "//shop/PDP/abc/?x=1" to "shop/PDP/abc". */
const getScreenName = (path: string): string =>
  path
    .replace(/^\/+/, '')
    .replace(/[?#].*$/s, '')
    .replace(/\/+$/, '');

export function screenView(props: ScreenTrackingProps): void {
  const { key, name, parameters, path, title } = describeScreen(props);
  const screenName = path === undefined ? undefined : getScreenName(path);
  sendAnalyticsEvent({
    eventType: 'screen_view',
    screen_name: screenName ?? title ?? name,
    screen_class: screenName?.split('/')[0] ?? title ?? key,
    ...parameters,
  });
}
