import { NavigationRouteContext } from '@react-navigation/native';
import { type PropsWithChildren, useContext } from 'react';
import { View } from 'react-native';
import { getPalette } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { isDarkRoute } from './tabBar/routeStyling';

/** What stands in for a screen lies on a ground like the screen's own: the tab bar's marks are to be seen on it. */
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
