import { NavigationRouteContext } from '@react-navigation/native';
import { type PropsWithChildren, useContext } from 'react';
import { View } from 'react-native';
import { getPalette } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { getBarStyle } from './tabBar/barStyle';

/** The background of a loading or failed screen, dark or light like it, so that the tab bar stays readable. */
export function FallbackBackground({ children }: PropsWithChildren) {
  const { theme } = getBarStyle(useContext(NavigationRouteContext));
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
