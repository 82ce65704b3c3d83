import { NavigationRouteContext } from '@react-navigation/native';
import { type PropsWithChildren, useContext } from 'react';
import { View } from 'react-native';
import { getPalette } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { isDarkRoute } from './tabBar/routeStyling';

/**
 * The background of a screen's stand-in. It is dark or light like the screen itself, so that the tab bar stays
 * readable.
 */
export function StandInGround({ children }: PropsWithChildren) {
  const route = useContext(NavigationRouteContext);
  const theme = route && isDarkRoute(route) ? 'dark' : 'light';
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
