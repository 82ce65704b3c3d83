import { getHeaderOptions } from '@platform/controls/headerOptions';
import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { darkMode, lightMode } from '@/theme/palettes';
import type { ScreenTheme } from '@/theme/ThemeProvider';
import { BackButton } from './BackButton';

/* The navigation options that give the screens of all stacks the same headers. */

type PaletteName = 'lightMode' | 'darkMode';

type Options = NativeStackNavigationOptions;

// Returns the light palette for any unknown name.
const getThemePalette = (theme?: string) => (theme === 'darkMode' ? darkMode : lightMode);

/** Makes the status bar readable over a screen with this theme. */
export const withStatusBarForTheme = (theme: ScreenTheme = 'light'): Options => ({
  statusBarStyle: theme === 'dark' ? 'light' : 'dark',
});

export const createAppStackScreenOptions = (theme: PaletteName = 'lightMode'): Options => ({
  ...withStatusBarForTheme(theme === 'darkMode' ? 'dark' : 'light'),
  headerShown: false,
  contentStyle: { backgroundColor: getThemePalette(theme).systemBackgroundPrimary },
});

export function createTopBarScreenOptions(theme: PaletteName = 'lightMode'): Options {
  const { systemBackgroundPrimary, textPrimary } = getThemePalette(theme);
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
    ...getHeaderOptions(() => <BackButton isOnDark={theme === 'darkMode'} />),
  };
}

export const modalScreenOptions: Options = { presentation: 'modal', headerShown: false };

export const withRouteTitle = (title: string): Options => ({ title });

export const withTopBarTitle = (title: string): Options => ({
  ...createTopBarScreenOptions(),
  title,
});

/** Options that depend on the route. */
export type RouteOptions = (scene: { route: RouteProp<ParamListBase> }) => Options;

const hasTitle = g.object({ title: g.string() });

/** Sets a screen's title from its route's parameter, or from the fallback. */
export const withRouteParamTitle =
  (fallback: string, { useTopBar }: { useTopBar?: boolean } = {}): RouteOptions =>
  ({ route }) => {
    const title = validate(route.params, hasTitle)?.title ?? fallback;
    return useTopBar ? withTopBarTitle(title) : withRouteTitle(title);
  };
