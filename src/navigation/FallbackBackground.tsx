import { NavigationRouteContext } from '@react-navigation/native';
import { type PropsWithChildren, useContext } from 'react';
import { View } from 'react-native';
import { getPalette } from '@/theme/styles';
import { ScreenThemeContext, ThemeProvider } from '@/theme/ThemeProvider';
import { getFeedIndex } from './feedIndex';
import { ROUTES } from './routes';

/** The background of a loading or failed screen, dark or light like it, so that the tab bar stays readable. */
export function FallbackBackground({ children }: PropsWithChildren) {
  const route = useContext(NavigationRouteContext);
  const screenTheme = useContext(ScreenThemeContext);
  // The magazine feed is dark, although its screen is light.
  const isMagazine = route?.name === ROUTES.DISCOVER && getFeedIndex(route.params) === 0;
  const theme = isMagazine ? 'dark' : screenTheme;
  return (
    <ThemeProvider themeName={theme}>
      <View
        style={{
          alignItems: 'center',
          backgroundColor: getPalette(theme).systemBackgroundPrimary,
          flex: 1,
          justifyContent: 'center',
        }}
      >
        {children}
      </View>
    </ThemeProvider>
  );
}
