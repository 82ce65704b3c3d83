import { i18n } from '@/i18n/i18n';
import { type RouteOptions, withRouteTitle, withTopBarTitle } from '@/navigation/screenOptions';

/** Options whose title is looked up each time, since the language may change. */

/** For a screen that draws its own header. */
export const titled =
  (getKey: () => string): RouteOptions =>
  () =>
    withRouteTitle(i18n.string(getKey()));

/** With the app's header: the title and the way back. */
export const withTopBar =
  (getKey: () => string): RouteOptions =>
  () =>
    withTopBarTitle(i18n.string(getKey()));
