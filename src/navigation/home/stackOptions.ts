import { i18n } from '@/i18n/i18n';
import { type RouteOptions, withRouteTitle, withTopBarTitle } from '@/navigation/screenOptions';

/** Options whose title is looked up each time, since the language may change. */

export const titled =
  (getKey: () => string): RouteOptions =>
  () =>
    withRouteTitle(i18n.string(getKey()));

export const withTopBar =
  (getKey: () => string): RouteOptions =>
  () =>
    withTopBarTitle(i18n.string(getKey()));
