import { NavigationRouteContext } from '@react-navigation/native';
import { type PropsWithChildren, useContext } from 'react';
import { View } from 'react-native';
import { ScreenContext } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { getPalette } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { getFeedIndex } from './feedIndex';

/** The background of a loading or failed screen, dark or light like it, so that the tab bar stays readable. */
export function FallbackBackground({ children }: PropsWithChildren) {
  const route = useContext(NavigationRouteContext);
  const { theme: screenTheme } = useContext(ScreenContext);
  // The magazine feed is dark, although its screen is light.
  const isMagazine = route?.name === 'DiscoverHome' && getFeedIndex(route.params) === 0;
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
