import { sendAnalyticsEvent } from './events';

/** Shortens a path such as "//shop/PDP/abc/?x=1" to "shop/PDP/abc". */
const getScreenName = (path: string): string =>
  path
    .replace(/^\/+/, '')
    .replace(/[?#].*$/s, '')
    .replace(/\/+$/, '');

export function screenView(path: string, parameters: object): void {
  const name = getScreenName(path);
  sendAnalyticsEvent({
    eventType: 'screen_view',
    screen_name: name,
    screen_class: name.split('/')[0],
    ...parameters,
  });
}
