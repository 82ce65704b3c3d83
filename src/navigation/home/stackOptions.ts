import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { i18n } from '@/i18n/i18n';
import { type ScreenTheme, withRouteTitle, withTopBarTitle } from '@/navigation/screenOptions';

type GetOptions = () => NativeStackNavigationOptions;

/** Options whose title is looked up each time, since the language may change. */

export const titled =
  (getKey: () => string): GetOptions =>
  () =>
    withRouteTitle(i18n.string(getKey()));

export const withTopBar =
  (getKey: () => string, theme?: ScreenTheme): GetOptions =>
  () =>
    withTopBarTitle(i18n.string(getKey()), theme);
