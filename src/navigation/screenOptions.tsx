import { getHeaderOptions } from '@platform/controls/headerOptions';
import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { i18n } from '@/i18n/i18n';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { getPalette } from '@/theme/styles';
import type { ScreenTheme } from '@/theme/ThemeProvider';
import { BackButton } from './BackButton';
import type { ScreenDefinition } from './routes';

/* The navigation options that give the screens of all stacks the same headers. */

type Options = NativeStackNavigationOptions;

/** Options that depend on the route. They are read each time, since the language may change. */
export type RouteOptions = (scene: { route: RouteProp<ParamListBase> }) => Options;

/** Makes the status bar readable over a screen with this theme. */
export const withStatusBarForTheme = (theme: ScreenTheme = 'light'): Options => ({
  statusBarStyle: theme === 'dark' ? 'light' : 'dark',
});

function createHeader(theme?: ScreenTheme): Options {
  const { systemBackgroundPrimary, textPrimary } = getPalette(theme);
  return {
    headerShown: true,
    headerBackButtonDisplayMode: 'minimal',
    headerBackButtonMenuEnabled: false,
    headerBackIcon: { type: 'image', source: assetsImages.arrowLeft },
    headerShadowVisible: false,
    headerStyle: { backgroundColor: systemBackgroundPrimary },
    headerTintColor: textPrimary,
    headerTitleAlign: 'center',
    headerTitleStyle: { color: textPrimary, fontFamily: fonts.primary, fontSize: 16, fontWeight: '700' },
    ...getHeaderOptions(() => <BackButton isOnDark={theme === 'dark'} />),
  };
}

/** Returns the title and the header of a screen. */
export const getScreenOptions =
  ({ hasHeader, theme, title }: ScreenDefinition): RouteOptions =>
  ({ route }) => ({
    ...(hasHeader && createHeader(theme)),
    title: typeof title === 'string' ? i18n.string(title) : title(route.params),
  });
