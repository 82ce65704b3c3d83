import { i18n } from '@/i18n/i18n';
import { type RouteOptions, withRouteTitle, withTopBarTitle } from '@/navigation/screenOptions';

/* Options for a screen's title and header. The title is looked up each time, since the language may change. */

/** For a screen without the app's header. Its title isn't visible, but screen readers announce it. */
export const withoutTopBar =
  (getKey: () => string): RouteOptions =>
  () =>
    withRouteTitle(i18n.string(getKey()));

/** Adds the app's header, with the title and the back button. */
export const withTopBar =
  (getKey: () => string): RouteOptions =>
  () =>
    withTopBarTitle(i18n.string(getKey()));
